/*
 * Holds the state of one club's gear exchange and turns a member's taps into service calls. The
 * listings come from source, and the filter is applied to them on each render. Publishing and the
 * changes to a listing run as commands under a row key, then reload the source, so what is shown
 * comes from the service. Closing and reporting ask for confirmation before their command starts;
 * contact first passes the contact policy and opens a conversation only if that allows it
 * directly.
 */
import { useState } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { usersService } from '@/core/accounts/usersService';
import type { EquipmentListing } from '@/core/records/equipmentListing';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { useTabCommands } from '@/navigation/tabNavigation';
import { confirm, showMessage } from '@/platform/dialog';
import { clubEquipmentService } from '@/services/equipment/clubEquipmentService';
import { openContactConversation } from '@/services/messages/openContactConversation';
import {
  type EquipmentListingFilter,
  FIRST_LISTING,
  filterEquipmentListings,
  type ListingForm,
  priceCentsOf,
  problemsOf,
  resolveMarketplaceContactPolicy,
} from './equipmentRules';

/**
 * Declared outside the hook, so useLatest gets the same reader on each render.
 */
const readListings = (clubId: string) => clubEquipmentService.listForClub(clubId);
/**
 * A row key of its own beside the listings' ids, so publishing doesn't mark a card as busy.
 */
const PUBLISHING = 'publish';

export interface MarketProps {
  clubId: string;
  profile: User;
}

/** The club's listings, the form for a new one, and what a member may do with each. */
export function useEquipmentMarket({ clubId, profile }: MarketProps) {
  const source = useLatest(readListings, clubId);
  const listings = loadedValue(source);
  const [filter, setFilter] = useState<EquipmentListingFilter>({});
  const [form, setForm] = useState(FIRST_LISTING);
  // Merges into the latest state, so two changes made before the next render both count.
  const change = (fields: Partial<ListingForm>) => setForm(before => ({ ...before, ...fields }));
  const errors = useFieldErrors(problemsOf(form));
  const { run, isRowBusy } = useCommand();
  const isMinor = isMinorUser(profile);
  const openChat = useWhileOnScreen(useTabCommands().openChat);

  /** The next listing is often of the same kind, so the choices stay. */
  function clearTexts(): void {
    change({ title: '', description: '', size: '', price: '' });
    // An emptied title is a problem to problemsOf, so the errors are reset along with the texts.
    errors.forget();
  }

  // The order matters: the texts are cleared and the caller is told only after create has
  // succeeded. If it throws, the typed listing is kept for another try. If only the reload fails,
  // the listing exists and the form is already empty.
  const publish = (onPublished?: () => void) =>
    run({ row: PUBLISHING, fallback: 'Publication impossible' }, async () => {
      if (!errors.check()) return;
      // The notice isn't waited for, so the creation goes on while it is shown. The same flag is
      // stored with the listing as author_is_minor, which the contact policy reads later.
      if (isMinor)
        void showMessage(
          'Mineur',
          "Les échanges doivent être gérés par un parent/tuteur. L'annonce sera créée ; le contact direct adulte→mineur reste bloqué.",
        );
      const { kind, title, description, size, category, condition } = form;
      // Optional texts are settled here: a blank description becomes a dash, a blank size is left
      // out, and the price goes as cents or null.
      await clubEquipmentService.create({
        club_id: clubId,
        author_uid: profile.uid,
        author_is_minor: isMinor,
        kind,
        title,
        description: description.trim() || '—',
        category,
        size: size.trim() || undefined,
        condition,
        price_cents: priceCentsOf(form),
        publish: true,
      });
      clearTexts();
      onPublished?.();
      await source.reload();
    });

  // The common path for changes to a listing: the row is its id, which makes isBusy true for that
  // card. If the work throws, the reload is skipped.
  const act = (listing: EquipmentListing, work: (id: string) => Promise<void>) =>
    run({ row: listing.id, fallback: 'Action impossible' }, async () => {
      await work(listing.id);
      await source.reload();
    });

  async function close(listing: EquipmentListing): Promise<void> {
    const isGift = listing.kind === 'give';
    const agreed = await confirm({
      title: `Marquer comme ${isGift ? 'donné' : 'vendu'} ?`,
      message: "L'annonce sera retirée de la marketplace.",
      confirm: 'Confirmer',
    });
    // These are called without their object, as are the service functions passed to act, so none
    // of them may depend on "this".
    const { markAsGiven, markAsSold } = clubEquipmentService;
    if (agreed) await act(listing, id => (isGift ? markAsGiven(id) : markAsSold(id)));
  }

  /** One tap would take somebody else's listing away for good. */
  async function report(listing: EquipmentListing): Promise<void> {
    const agreed = await confirm({
      title: 'Signaler cette annonce ?',
      message: "L'annonce sera retirée de la marketplace.",
      confirm: 'Signaler',
      destructive: true,
    });
    if (agreed) await act(listing, clubEquipmentService.report);
  }

  async function contact({ id, author_uid, author_is_minor, guardian_uid }: EquipmentListing): Promise<void> {
    const { allowDirectContact, reason } = resolveMarketplaceContactPolicy({
      listingAuthorUid: author_uid,
      listingAuthorIsMinor: author_is_minor,
      guardianUid: guardian_uid,
      viewerUid: profile.uid,
      viewerIsMinor: isMinor,
      viewerIsClubStaff: profile.role === 'club' || profile.role === 'coach',
    });
    // Decided before any request is made. The policy's reason is shown as it stands, so its texts
    // must suit a member.
    if (!allowDirectContact) return showMessage('Contact restreint', reason);
    await run({ row: id, fallback: 'Impossible d’ouvrir la conversation.' }, async () => {
      // The listing carries only the author's uid, so the account is read now. A missing one is
      // thrown as an error, to be handled by run like any other failure.
      const author = await usersService.getPublicById(author_uid);
      if (!author) throw new Error('Ce membre n’a plus de compte.');
      await openContactConversation(profile, author, author.display_name, openChat);
    });
  }

  return {
    source,
    shown: listings && filterEquipmentListings(listings, filter),
    filter,
    setFilter,
    form,
    change,
    errors,
    clearTexts,
    publish,
    isPublishing: isRowBusy(PUBLISHING),
    isOwn: ({ author_uid }: EquipmentListing) => author_uid === profile.uid,
    // Only the club role validates, and only drafts; a coach counts as staff for contact but not
    // here.
    mayValidate: ({ status }: EquipmentListing) => profile.role === 'club' && status === 'draft',
    isBusy: ({ id }: EquipmentListing) => isRowBusy(id),
    contact,
    close,
    report,
    remove: (listing: EquipmentListing) => act(listing, clubEquipmentService.remove),
    validate: (listing: EquipmentListing) => act(listing, clubEquipmentService.validateByClub),
  };
}

/**
 * Derived from the hook, so the panel, the card and the form follow its result without a second
 * declaration.
 */
export type EquipmentMarket = ReturnType<typeof useEquipmentMarket>;
