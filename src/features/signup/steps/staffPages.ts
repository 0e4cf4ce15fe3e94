/** The fields of the professional pages, which differ only in these texts. */
import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';
import type { SignupStepId } from '../catalog/signupSteps';

/**
 * One page as data, read by SignupStaffStep. The texts are message keys translated at render, so
 * the table can be built once, when the module loads, and still follow the language. An optional
 * part that is left out is not drawn.
 */
export interface StaffPage {
  hint?: MessageKey;
  /** What the role is asked first. */
  own?: {
    /**
     * Names the form field the input is bound to. Different questions share one: the coach's
     * diploma and the agent's licence both go to professionalHeadline.
     */
    field: 'professionalHeadline' | 'structureName';
    icon: IconName;
    label: MessageKey;
    placeholder: MessageKey;
  };
  cityLabel: MessageKey;
  cityPlaceholder: MessageKey;
  /** Its placeholder; sponsors have no department. */
  department?: MessageKey;
  /**
   * Matters only beside department, since DepartmentField is not rendered without that key.
   */
  isDepartmentRequired?: boolean;
}

/**
 * The satisfies check tests each entry against StaffPage and each key against SignupStepId, yet
 * keeps the exact set of keys. A plain annotation with the same type would make every step id
 * count as a StaffPageId, even those without an entry.
 */
export const STAFF_PAGES = {
  coach_pro: {
    hint: 'signup.role.coach.hint',
    own: {
      field: 'professionalHeadline',
      icon: 'school',
      label: 'signup.role.diplomaLabel',
      placeholder: 'signup.role.diplomaPlaceholder',
    },
    cityLabel: 'signup.role.cityPracticeLabel',
    cityPlaceholder: 'signup.role.cityPlaceholder',
    department: 'signup.role.departmentPlaceholder',
  },
  club_pro: {
    hint: 'signup.role.club.hint',
    own: {
      field: 'structureName',
      icon: 'business',
      label: 'signup.role.clubNameLabel',
      placeholder: 'signup.role.clubNamePlaceholder',
    },
    cityLabel: 'signup.form.cityRequired',
    cityPlaceholder: 'signup.role.cityPlaceholderShort',
    department: 'signup.role.departmentPlaceholderWide',
    isDepartmentRequired: true,
  },
  agent_pro: {
    hint: 'signup.role.agent.hint',
    own: {
      field: 'professionalHeadline',
      icon: 'document',
      label: 'signup.role.licenseLabel',
      placeholder: 'signup.role.licensePlaceholder',
    },
    cityLabel: 'signup.role.cityMainLabel',
    cityPlaceholder: 'signup.role.cityPlaceholder',
    department: 'signup.role.departmentPlaceholder',
    isDepartmentRequired: true,
  },
  recruiter_pro: {
    hint: 'signup.role.recruiter.hint',
    own: {
      field: 'professionalHeadline',
      icon: 'search',
      label: 'signup.role.recruitSpecialtyLabel',
      placeholder: 'signup.role.recruitSpecialtyPlaceholder',
    },
    cityLabel: 'signup.role.cityMainLabel',
    cityPlaceholder: 'signup.role.cityPlaceholder',
    department: 'signup.role.departmentPlaceholder',
    isDepartmentRequired: true,
  },
  organizer_pro: {
    hint: 'signup.role.organizer.hint',
    own: {
      field: 'structureName',
      icon: 'trophy',
      label: 'signup.role.structureLabel',
      placeholder: 'signup.role.structurePlaceholder',
    },
    cityLabel: 'signup.form.cityRequired',
    cityPlaceholder: 'signup.role.cityPlaceholderShort',
    department: 'signup.role.departmentPlaceholder',
  },
  sponsor_pro: {
    hint: 'signup.role.sponsor.hint',
    own: {
      field: 'structureName',
      icon: 'star-four-points',
      label: 'signup.role.brandLabel',
      placeholder: 'signup.role.brandPlaceholder',
    },
    cityLabel: 'signup.role.territoryLabel',
    cityPlaceholder: 'signup.role.territoryPlaceholder',
  },
  /** Parents have nothing to prove. */
  staff: {
    cityLabel: 'signup.form.cityRequired',
    cityPlaceholder: 'signup.form.cityPlaceholder',
    department: 'signup.form.deptPlaceholderShort',
  },
} satisfies Partial<Record<SignupStepId, StaffPage>>;

/**
 * Follows the table, so a new entry widens it. Since metaOf hands the id on to the copy functions,
 * a new page needs a heading there as well.
 */
export type StaffPageId = keyof typeof STAFF_PAGES;
