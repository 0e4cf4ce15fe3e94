import type { ComponentProps } from 'react';
import { FOOTBALL_ROSTER_CATEGORIES } from '@/core/spaces/footballCategories';
import { Choices, namedAsTheyAre, optionsOf } from '@/design/Choices';
import { ListSpinner } from '@/design/list/listParts';
import {
  FRIENDLY_LEVEL_TYPES,
  FRIENDLY_MATCH_KIND_LABELS,
  FRIENDLY_VENUE_LABELS,
  USUAL_KICK_OFF,
} from '../friendlyLabels';
import { FriendlyField, Labelled } from '../page/FriendlyField';
import { OpponentFinder } from './OpponentFinder';
import type { ProposalForm } from './useProposalForm';

const VENUES = optionsOf(FRIENDLY_VENUE_LABELS);
const KINDS = optionsOf(FRIENDLY_MATCH_KIND_LABELS);
const LEVELS = optionsOf(FRIENDLY_LEVEL_TYPES);

const TEAM = 'Équipe concernée';

const ChoiceField = <Id extends string>(choices: ComponentProps<typeof Choices<Id>>) => (
  <Labelled label={choices.name}>
    <Choices {...choices} />
  </Labelled>
);

function TeamChoice({ form }: { form: ProposalForm }) {
  const { teams, proposal } = form;
  if (form.areTeamsLoading)
    return (
      <Labelled label={TEAM}>
        <ListSpinner />
      </Labelled>
    );
  return teams.length > 0 ? (
    <ChoiceField
      name={TEAM}
      options={teams.map(({ id, name }) => ({ id, label: name }))}
      chosen={proposal.teamId}
      onChoose={form.chooseTeam}
    />
  ) : (
    <FriendlyField
      label="Nom d’équipe"
      placeholder="Ex. Seniors A"
      value={proposal.teamLabel}
      onChangeText={teamLabel => form.change({ teamLabel })}
    />
  );
}

export function ProposalFields({ form }: { form: ProposalForm }) {
  const { proposal, change } = form;
  const typed = (name: 'clubName' | 'date' | 'time' | 'place' | 'comment') => ({
    value: proposal[name],
    onChangeText: (text: string) => change({ [name]: text }),
    ...form.errors.at(name),
  });
  // A team may bring a category of its own, such as "U15 F": the form must show what it will send.
  const categories = [...new Set([...FOOTBALL_ROSTER_CATEGORIES, proposal.category])];
  return (
    <>
      <FriendlyField label="Votre club" {...typed('clubName')} />
      <TeamChoice form={form} />
      <ChoiceField
        name="Catégorie / âge"
        options={namedAsTheyAre(categories)}
        chosen={proposal.category}
        onChoose={category => change({ category })}
      />
      <OpponentFinder
        search={form.search}
        invited={proposal.invited}
        onInvite={invited => form.setEncounter({ invited })}
        onWithdraw={() => form.setEncounter({ invited: undefined })}
      />
      <FriendlyField label="Date souhaitée" placeholder="jj/mm/aaaa" icon="calendar" kind="date" {...typed('date')} />
      <FriendlyField
        label="Créneau horaire"
        placeholder={USUAL_KICK_OFF}
        kind="time"
        icon="time"
        selectTextOnFocus
        {...typed('time')}
      />
      <FriendlyField label="Lieu" placeholder="Stade, ville…" icon="location" {...typed('place')} />
      <ChoiceField
        name="Domicile / extérieur"
        segmented
        options={VENUES}
        chosen={proposal.venueSide}
        onChoose={venueSide => form.setEncounter({ venueSide })}
      />
      <ChoiceField name="Type de match" options={KINDS} chosen={proposal.kind} onChoose={kind => change({ kind })} />
      <ChoiceField
        name="Niveau souhaité"
        segmented
        delayStep={40}
        options={LEVELS}
        chosen={proposal.levelType}
        onChoose={levelType => change({ levelType })}
      />
      <FriendlyField
        label="Commentaires"
        placeholder="Conditions, arbitre, vestiaires…"
        multiline
        {...typed('comment')}
      />
    </>
  );
}
