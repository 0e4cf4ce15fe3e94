/*
 * Checks the replies that are built on the device, and that askKorvelAi falls back to them under a
 * heading when the server call fails.
 */
import { askKorvelAi, buildLocalKorvelAiReply } from './korvelAi';

// The minutes shown are the plan's total and not the request: 60 asked gives 62, and 2h gives
// ninety-odd. The third text names two themes, and the reply must carry both.
test.each([
  ['Bonjour', 'analytics', /^Je suis Korvel AI/],
  ['séance bloc bas 60 min', 'coach', /\(62 min\)\*\*[\s\S]*Consignes clés pour le Bloc Bas/],
  ['dorer urid bloc bas', 'coach', /VO2 Max[\s\S]*Bloc Bas/],
  ['tactique 2h', 'coach', /Séance tactique \(9\d min\)/],
])('« %s »', (text, agent, reply) => {
  const answer = buildLocalKorvelAiReply(text);
  expect(answer.agents_used).toContain(agent);
  expect(answer.reply).toMatch(reply);
});

test('an answer from the device is headed as one', async () => {
  // The fallback logs the failure, so the warning is silenced for this call.
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { reply } = await askKorvelAi([{ role: 'user', content: 'Bonjour' }]);
  expect(reply).toMatch(/^Conseil sans IA\n\nJe suis Korvel AI/);
  warn.mockRestore();
});
