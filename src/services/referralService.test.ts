import { getStored, setStored } from '@/platform/deviceStore';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { referralService } from './referralService';

const KEY = '@korvel/pending_referral_code';

afterEach(() => fakeDeviceStore.reset());

test.each([
  ['https://korvel.test/?ref=abcd2345', 'ABCD2345'],
  ['korvel://invitation?x=1&referral=ab-cd%2023+45#fin', 'ABCD2345'],
  [' /?referral=SECOND22&ref=FIRST1&ref=THIRD333 ', 'FIRST1'],
  ['https://korvel.test/?ref=&referral=ABCD2345', null],
  ['https://korvel.test/?ref=ABC12', null],
  ['https://korvel.test/?ref=ABCDEFG123456', null],
  ['https://korvel.test/#page?ref=ABCD2345', null],
  ['', null],
])('the link %j brings the code %s', async (url, code) => {
  await setStored({ [KEY]: 'EARLIER1' });
  expect(await referralService.savePendingCodeFromUrl(url)).toBe(code);
  expect(await getStored(KEY)).toBe(code ?? 'EARLIER1');
});
