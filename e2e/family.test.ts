/** A parent of two answers for the right child, and what they decide about time holds on the child's own phone. */
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hears, openPane, shownText } from './steps';

const application = serveApplication();

// Two browsers sign in here, and may share their processors with other journeys.
const account = (name: string) => application.backend.records.get(`users/${uid(name)}`) ?? {};
/**
 * The Swedish locale writes yyyy-mm-dd, in local time. toISOString would give the day in UTC,
 * which differs around midnight.
 */
const today = () => new Date().toLocaleDateString('sv-SE');

journey(
  'a parent of two answers, approves a contact and sets a limit; the child asks for time and goes on',
  async () => {
    const { records } = application.backend;
    const [lucas, lucasPath] = [uid('Lucas Mercadier'), `users/${uid('Lucas Mercadier')}`];
    // Stored before the child signs in. With 40 minutes used today, the limit of 30 set below is
    // exceeded at once, and the bonus of 15 raises it to 45, which leaves 5 minutes to go on with.
    // The spread keeps the other fields of the record.
    records.set(lucasPath, { ...records.get(lucasPath), parental_runtime: { date: today(), minutes_used: 40 } });
    const [parent, child] = await Promise.all([
      phoneOf(application, 'Claire Mercadier', 'Parent'),
      phoneOf(application, 'Lucas Mercadier', 'Joueur'),
    ]);

    // Louise's next event gives way to her brother's, and the answer is his.
    const childNamed = (name: RegExp) => parent.getByRole('radio', { name }).filter({ visible: true }).first();
    // Louise is chosen first, so that the change to Lucas really has to replace an event on the
    // screen.
    await childNamed(/^Louise/).click();
    await shownText(parent, 'Prochain événement · Louise Mercadier').waitFor();
    await childNamed(/^Lucas/).click();
    // Tied to the text with Lucas's name, so that "Oui" can't be pressed on a card of his
    // sister's.
    const next = parent.getByRole('group').filter({ hasText: 'Prochain événement · Lucas Mercadier' });
    await next.getByRole('button', { name: 'Oui', exact: true }).click();
    await next.getByText('Lucas Mercadier est annoncé(e) présent(e) — le coach le voit.').waitFor();
    // Searches the events of all teams for those last answered on behalf of Lucas. The comparison
    // with ['yes'] also demands that there is exactly one. Object() turns a missing rsvps into an
    // empty object, so the expectation fails with a readable value instead of an exception.
    const answered = records.list('team_events').filter(({ data }) => data.last_answer_uid === lucas);
    expect(answered.map(({ data }) => Object(data.rsvps)[lucas])).toEqual(['yes']);

    await button(parent, 'Traiter 1 contact').click();
    await button(parent, 'Approuver Noah Gaudry').click();
    await hears(parent, 'Noah Gaudry peut désormais écrire à Lucas Mercadier.');

    await openPane(parent, 'reglages');
    await button(parent, 'Configurer les jours').click();
    await parent.getByRole('radio', { name: '30 min', exact: true }).click();
    await button(parent, 'Enregistrer').click();
    // Nobody touches the child's phone between the parent's save and this wait, so the limit has
    // to arrive there by itself.
    await shownText(child, "Temps d'écran épuisé").waitFor();
    await button(child, 'Demander 15 min au tuteur').click();

    await button(parent, 'Accorder').click();
    await shownText(parent, '+15 min pour Lucas Mercadier aujourd’hui.').waitFor();
    // The notice must leave the document, not merely be covered, before the home tab is looked
    // for.
    await shownText(child, "Temps d'écran épuisé").waitFor({ state: 'detached' });
    await child.getByTestId('main-tab-home').waitFor();
    // The bonus is kept beside the limit, which stays at 30. Other settings and other contacts may
    // be present without failing this.
    expect(account('Lucas Mercadier').parental_settings).toMatchObject({
      daily_limit_minutes: 30,
      screen_time_bonus_minutes: 15,
      unlock_request: { status: 'approved' },
      approved_contacts: expect.arrayContaining([expect.objectContaining({ name: 'Noah Gaudry', approved: true })]),
    });
  },
);
