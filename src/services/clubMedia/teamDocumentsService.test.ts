/*
 * Takes a club's shared file from the coach's upload to the player who opens it, then checks what
 * remains when the record is refused. Both tests share a club that is stored afresh before each of
 * them, and `share` uploads a small file as the person signed in at that moment.
 */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storageService } from '@/core/files/storageService';
import { fakeFiles } from '@/platform/fileSystem.fake';
import { teamDocumentsService } from './teamDocumentsService';

const kit = startKit();

function pick(name: string) {
  const uri = `file:///cache/${encodeURIComponent(name)}`;
  fakeFiles.files.set(uri, Buffer.from('Plan').toString('base64'));
  return { uri, name, mimeType: 'application/pdf' };
}
const share = (uid: string, name: string) => teamDocumentsService.uploadAndCreate(uid, 'Zoé', 'lyon', pick(name));

beforeEach(() => storeClub(kit, 'lyon'));

test('the staff share a file, which the club’s players open', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  await share(uid, 'plan de jeu (final).pdf');
  await kit.signIn('player', inClub('lyon'));
  const [shared] = await teamDocumentsService.listForClub('lyon');
  expect(shared).toMatchObject({ title: 'plan de jeu (final).pdf', kind: 'other', uploaded_by_name: 'Zoé' });
  if (!shared) throw new Error('No file');
  // The space and the bracket before "final" each become an underscore, hence two in a row, while
  // the title keeps the name as it was picked.
  expect(shared.storage_path).toMatch(/^team_vault\/lyon\/\d+_plan_de_jeu__final_\.pdf$/);
  const answer = await fetch(await teamDocumentsService.addressOf(shared));
  expect(await answer.text()).toBe('Plan');
});

test('a file whose record fails is taken back', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const upload = jest.spyOn(storageService, 'uploadTeamVaultFile');
  // The upload succeeds and the 404-character title is refused with the record, so the clean-up
  // has a file to delete.
  await expect(share(uid, `${'x'.repeat(400)}.pdf`)).rejects.toThrow('Accès refusé');
  const sent = await upload.mock.results[0]?.value;
  await expect(teamDocumentsService.addressOf({ storage_path: sent.path })).rejects.toMatchObject({
    code: 'storage/object-not-found',
  });
});
