/**
 * The `.web` files in a real browser, the only place where focus and key events behave as they do
 * for users.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { transformSync } from '@babel/core';
import { type Browser, chromium, type Page } from 'playwright-core';
import { browserPath, journey } from '../../e2e/browser';

/**
 * No server is needed: the route in `beforeEach` answers the requests. It is `https` because
 * browsers give the clipboard, the position and the microphone to secure pages only.
 */
const ORIGIN = 'https://korvel.test';
/**
 * The import map turns `@/platform/dialog` into the path `/platform/dialog`, which `moduleAt`
 * looks up. `log` is a global, so that scripts of separate `run` calls write to the same list. The
 * button is something to focus and to click below a dialog.
 */
const PAGE = `<!doctype html><script type="importmap">{ "imports": { "@/": "/" } }</script>
<script>log = []</script><button id="opener">Ouvrir</button>`;
const SOURCES = join(__dirname, '..');

/** Each file as a module of its own, chosen as the bundler chooses it for a page. */
function moduleAt(path: string): string | undefined {
  // The path comes without an ending: `/platform/dialog` is tried as `dialog.web.ts`, then as
  // `dialog.ts`. The path `/` matches no file, and the route then answers with the page.
  const file = ['.web.ts', '.ts'].map(ending => join(SOURCES, path + ending)).find(existsSync);
  if (!file) return undefined;
  const presets = [require.resolve('@babel/preset-typescript')];
  // Only the types are removed. The imports stay as they are, so the browser requests each
  // imported file in turn, through the same route. The project's own Babel settings are kept out.
  return transformSync(readFileSync(file, 'utf8'), { filename: file, babelrc: false, configFile: false, presets })
    ?.code as string;
}

let browser: Browser | undefined;
let page: Page;

// Without a `browserPath` nothing is launched, and the other hooks have nothing to do. The fake
// device provides a microphone on machines that have none; the permission for it is still a matter
// of each journey.
beforeAll(async () => {
  if (browserPath)
    browser = await chromium.launch({ executablePath: browserPath, args: ['--use-fake-device-for-media-stream'] });
});
afterAll(() => browser?.close());

// A new context for each journey, so that permissions, history, listeners and `log` don't carry
// over. The microphone is left out of the permissions on purpose: the journeys that need it grant
// it themselves.
beforeEach(async () => {
  if (!browser) return;
  const context = await browser.newContext({ permissions: ['clipboard-read', 'clipboard-write', 'geolocation'] });
  // Answers for every site, so the pages at `pay.test` and `club.test` are this same page. A route
  // that a journey adds later is asked first.
  await context.route('**', route => {
    const body = moduleAt(new URL(route.request().url()).pathname);
    return route.fulfill(body ? { contentType: 'text/javascript', body } : { contentType: 'text/html', body: PAGE });
  });
  page = await context.newPage();
  page.setDefaultTimeout(60_000);
  // Installed before the page loads, so that its dates and timers belong to this clock from the
  // start and a journey can skip hours.
  await page.clock.install();
  await page.goto(ORIGIN);
});
afterEach(() => page?.context().close());

/** Runs a script in the page; the script pushes its results to `log`. */
const run = (script: string) => page.evaluate(`(async () => { ${script} })()`);
const log = () => page.evaluate<unknown[]>('log');
/**
 * Waits for a number of entries, not for what they are. The journeys then compare the whole list,
 * so that a wrong or additional entry shows up.
 */
const waitForLog = (length: number) => page.waitForFunction(`log.length >= ${length}`);
const focused = () => page.evaluate<string>('document.activeElement.textContent');

describe('dialog', () => {
  journey('shows dialogs one after the other and answers each', async () => {
    // All three are asked for at once, without waiting for an answer.
    await run(`
      const { choose, confirm, showMessage } = await import('@/platform/dialog');
      showMessage('Enregistré').then(() => log.push('read'));
      confirm({ title: 'Quitter ?', confirm: 'Quitter' }).then(answer => log.push(answer));
      const choices = [{ label: 'Signaler', answer: 'report' }, { label: 'Ouvrir', answer: 'open' }];
      choose({ title: 'Ce réel', choices }).then(answer => log.push(answer));`);
    // A locator searches anew at each use, so the same one finds the first dialog here and none at
    // the end.
    const dialogs = page.getByRole('alertdialog');
    // One text in the list proves that the other two dialogs are waiting their turn.
    await expect(dialogs.allInnerTexts()).resolves.toEqual([expect.stringContaining('Enregistré')]);
    await page.getByRole('button', { name: 'OK' }).click();
    await page.getByRole('alertdialog', { name: 'Quitter ?' }).getByRole('button', { name: 'Quitter' }).click();
    await page.getByRole('alertdialog', { name: 'Ce réel' }).getByRole('button', { name: 'Ouvrir' }).click();
    await waitForLog(3);
    expect(await log()).toEqual(['read', true, 'open']);
    expect(await dialogs.count()).toBe(0);
  });

  journey('keeps the second half of a double click from what lies below, and no other click', async () => {
    // The button is stretched over the whole window, so whatever click the dialog lets through
    // lands on it.
    await run(`
      const below = document.getElementById('opener');
      below.style = 'position: fixed; inset: 0';
      below.onclick = () => log.push('below');
      const { showMessage } = await import('@/platform/dialog');
      showMessage('Enregistré');`);
    // The first click closes the dialog, and the second falls on the place where it was.
    await page.getByRole('button', { name: 'OK' }).dblclick();
    expect(await log()).toEqual([]);
    // A separate click must arrive again: the protection may not outlast the double click.
    await page.getByRole('button', { name: 'Ouvrir' }).click();
    expect(await log()).toEqual(['below']);
  });

  journey('keeps the focus inside, away from what destroys, and returns it', async () => {
    // Gives the dialog an element to return the focus to.
    await page.focus('#opener');
    await run(`
      const { confirm } = await import('@/platform/dialog');
      confirm({ title: 'Supprimer ?', confirm: 'Supprimer', destructive: true }).then(answer => log.push(answer));`);
    await page.getByRole('alertdialog').waitFor();
    // The focus at the opening is recorded before any key, then once after each of the four
    // presses.
    const visited = [await focused()];
    for (let press = 0; press < 4; press++) {
      await page.keyboard.press('Tab');
      visited.push(await focused());
    }
    // A destructive question opens on its cancel button, and Tab goes round between the two
    // buttons instead of leaving the dialog.
    expect(visited).toEqual(['Annuler', 'Supprimer', 'Annuler', 'Supprimer', 'Annuler']);
    // The fourth Tab ended on `Annuler`, so Enter answers false.
    await page.keyboard.press('Enter');
    await waitForLog(1);
    expect(await log()).toEqual([false]);
    expect(await focused()).toBe('Ouvrir');
  });

  journey('cancels on Escape, which nothing below it hears', async () => {
    // The listener on the document takes the part of an open sheet, and `onBackPress` that of the
    // screen. Either would add an entry if the first Escape got past the dialog.
    await run(`
      const { onBackPress } = await import('@/platform/backButton');
      const { confirm } = await import('@/platform/dialog');
      document.addEventListener('keyup', () => log.push('sheet'));
      onBackPress(() => log.push('back'));
      confirm({ title: 'Quitter ?', confirm: 'Quitter' }).then(answer => log.push(answer));`);
    await page.getByRole('alertdialog').waitFor();
    await page.keyboard.press('Escape');
    await waitForLog(1);
    expect(await log()).toEqual([false]);
    // With the dialog gone, the key bubbles through the document to the window, hence `sheet`
    // before `back`.
    await page.keyboard.press('Escape');
    expect(await log()).toEqual([false, 'sheet', 'back']);
  });
});

journey('back button: the newest listener first, until one has dealt with the press', async () => {
  // The newest listener returns false and passes the press on, the next has been removed by
  // `stop`, and `tab` returns true. The oldest is therefore not reached.
  await run(`
    const { onBackPress } = await import('@/platform/backButton');
    onBackPress(() => log.push('never asked'));
    onBackPress(() => { log.push('tab'); return true; });
    const stop = onBackPress(() => log.push('gone'));
    onBackPress(() => { log.push('panel'); return false; });
    stop();`);
  await page.keyboard.press('Escape');
  expect(await log()).toEqual(['panel', 'tab']);
});

describe('notifications', () => {
  const HOUR = 3_600_000;
  // 2,592,000,000 ms against 2,147,483,647, so a single timer can't cover it.
  const MONTH = 30 * 24 * HOUR; // longer than the maximum delay of `setTimeout`

  journey('come at their time, the latest of the same id, unless they were taken back', async () => {
    // The second `match` replaces the first and moves it from one hour to two. `training` would be
    // due at that same time but is cancelled, and `final` lies beyond the reach of one timer.
    await run(`
      const { cancelNotification, notify, onNotificationTap } = await import('@/platform/notifications');
      onNotificationTap(tap => log.push(tap));
      const at = milliseconds => new Date(Date.now() + milliseconds);
      await notify({ id: 'match', title: 'Match à 15 h', body: '' }, at(${HOUR}));
      await notify({ id: 'match', title: 'Match à 16 h', body: '', data: { eventId: 'e1' } }, at(${2 * HOUR}));
      await notify({ id: 'training', title: 'Entraînement', body: '' }, at(${2 * HOUR}));
      await notify({ id: 'final', title: 'Finale', body: '' }, at(${MONTH}));
      await cancelNotification('training');
      log.push('ready');`);
    // The clock may move only when everything has been scheduled.
    await waitForLog(1);
    const notices = page.locator('.korvel-notice');
    // Half an hour past the first time of `match`: a notice here would mean that the replaced one
    // was still waiting.
    await page.clock.runFor(1.5 * HOUR);
    expect(await notices.count()).toBe(0);
    await page.clock.runFor(0.5 * HOUR);
    expect(await notices.allInnerTexts()).toEqual([expect.stringContaining('Match à 16 h')]);
    // A tap hands over the id and the data, and removes the notice.
    await notices.getByText('Match à 16 h').click();
    expect(await log()).toEqual(['ready', { id: 'match', shownAt: expect.any(Number), data: { eventId: 'e1' } }]);
    expect(await notices.count()).toBe(0);
    // Two hours have been used up already, so this arrives at the month.
    await page.clock.fastForward(MONTH - 2 * HOUR);
    await notices.waitFor(); // the jump ends the first timer only; the second follows a moment later
    expect(await notices.allInnerTexts()).toEqual([expect.stringContaining('Finale')]);
  });

  journey('leave room for the page: the newest three, for a while', async () => {
    // Without an id, none of them replaces another; without a time, they are shown at once. The
    // fourth pushes out the oldest.
    await run(`
      const { notify } = await import('@/platform/notifications');
      for (const title of ['1', '2', '3', '4']) await notify({ title, body: '' });
      log.push('ready');`);
    await waitForLog(1);
    const titles = page.locator('.korvel-notice strong');
    expect(await titles.allInnerTexts()).toEqual(['4', '3', '2']);
    await page.clock.runFor(10_000);
    expect(await titles.count()).toBe(0);
  });
});

journey('sharing copies the text where the browser has no share sheet, and says so', async () => {
  // The message and the address are joined by a line break. The script can read the clipboard back
  // because the context was given that permission.
  await run(`
    const { share } = await import('@/platform/share');
    await share({ message: 'Rejoins-moi', url: 'https://korvel.test/?ref=ABC234' });
    log.push(await navigator.clipboard.readText());`);
  await waitForLog(1);
  expect(await log()).toEqual(['Rejoins-moi\nhttps://korvel.test/?ref=ABC234']);
  await expect(page.getByRole('status').innerText()).resolves.toContain('Copié');
});

describe('browser session', () => {
  // What the other page does to end the session. The keys complete the journey titles below. The
  // message is sent to `'*'` because the two pages have different origins.
  const leaving = {
    'leads back to this site': (other: Page) => other.evaluate(`location.assign('${ORIGIN}/return?status=success')`),
    'sends the link that no browser follows': (other: Page) =>
      other.evaluate("opener.postMessage('korvel://shop', '*')"),
    'is closed': (other: Page) => other.close(),
  };
  // The last item is what the session gives back; `nothing` is logged when it gives no address.
  for (const [ending, returnTo, address] of [
    ['leads back to this site', `${ORIGIN}/return`, `${ORIGIN}/return?status=success`],
    ['sends the link that no browser follows', 'korvel://shop', 'korvel://shop'],
    ['is closed', 'korvel://shop', 'nothing'],
  ] as const)
    journey(`ends when the other page ${ending}`, async () => {
      // Listening starts before the script runs, or the opening of the window could be missed.
      const opened = page.waitForEvent('popup');
      await run(`
        const { openBrowserSession } = await import('@/platform/browserSession');
        openBrowserSession('https://pay.test/', '${returnTo}').then(address => log.push(address ?? 'nothing'));`);
      const other = await opened;
      await other.waitForLoadState();
      // The other page has loaded by now, and that alone must not end the session.
      expect(await log()).toEqual([]);
      await leaving[ending](other);
      await waitForLog(1);
      expect(await log()).toEqual([address]);
      // The session closes the other window itself in the two cases where the journey hasn't.
      expect(other.isClosed()).toBe(true);
    });
});

journey('a table is downloaded, with its accents', async () => {
  const download = page.waitForEvent('download');
  await run(`
    const { saveText } = await import('@/platform/share');
    await saveText('clubs.csv', 'Étoile');`);
  const file = await download;
  // The byte order mark tells spreadsheet programs that the text is UTF-8. Node keeps it when
  // reading, so the comparison covers it.
  expect([file.suggestedFilename(), readFileSync(await file.path(), 'utf8')]).toEqual(['clubs.csv', '\uFEFFÉtoile']);
});

journey('a position watch leaves out small moves', async () => {
  const stadium = { latitude: 45.7653, longitude: 4.982 };
  // A degree of latitude is about 111,000 metres, so 30 metres are some 0.00027 degrees.
  const moveNorth = (metres: number) =>
    page.context().setGeolocation({ ...stadium, latitude: stadium.latitude + metres / 111_000 });
  await moveNorth(0);
  // Logs the metres north of the stadium, rounded, which hides the small error of the conversion.
  await run(`
    const { watchPosition } = await import('@/platform/location');
    await watchPosition(({ latitude }) => log.push(Math.round((latitude - ${stadium.latitude}) * 111000)), { interval: 0, distance: 25 });`);
  await waitForLog(1);
  // From 0, a move to 20 is below the 25 metres and one to 30 is told. Then 40 is just 10 from the
  // last position told, and 70 is 40 from it. Measuring from the start instead would also tell the
  // 40.
  for (const [few, more, told] of [
    [20, 30, 2],
    [40, 70, 3],
  ] as const) {
    await moveNorth(few);
    await page.waitForTimeout(100); // long enough to hear of it
    await moveNorth(more);
    await waitForLog(told);
  }
  expect(await log()).toEqual([0, 30, 70]);
});

journey('pickers cut the middle out of a picture', async () => {
  // Red, green and blue beside each other: the middle is green.
  const picture = await page.evaluate<string>(`(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 90, height: 30 });
    const pen = canvas.getContext('2d');
    ['#f00', '#0f0', '#00f'].forEach((colour, place) => { pen.fillStyle = colour; pen.fillRect(place * 30, 0, 30, 30); });
    return canvas.toDataURL().split(',')[1];
  })()`);
  const chooser = page.waitForEvent('filechooser');
  // The square cut from 90 by 30 is the part from 30 to 60. The pixel is taken one in from the
  // left, where a cut too far left would show red. JPEG changes colours slightly, so the check is
  // by limits, not exact values.
  await run(`
    const { pickMedia } = await import('@/platform/pickers');
    pickMedia({ kind: 'image', aspect: [1, 1], quality: 1 }).then(async ({ uri, mimeType, name }) => {
      const cut = await createImageBitmap(await (await fetch(uri)).blob());
      const pen = Object.assign(document.createElement('canvas'), { width: 30, height: 30 }).getContext('2d');
      pen.drawImage(cut, 0, 0);
      const [red, green, blue] = pen.getImageData(1, 15, 1, 1).data;
      log.push({ mimeType, name, size: [cut.width, cut.height], isGreen: green > 200 && red + blue < 100 });
    });`);
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: Buffer.from(picture, 'base64') });
  await waitForLog(1);
  // The picture has become a JPEG, while the name remains that of the chosen file.
  expect(await log()).toEqual([{ mimeType: 'image/jpeg', name: 'photo.png', size: [30, 30], isGreen: true }]);
});

/** Picks a file that a script makes in the page, and logs its size or why it was refused. */
async function pickMade(options: string, file: string): Promise<unknown> {
  // The file is made in the page, since Node has neither a canvas nor a recorder, and travels as
  // base64, the part of the data URL after the comma. The type is cut at the semicolon to drop its
  // codecs.
  const [mimeType, content = ''] = await page.evaluate<string[]>(`(async () => {
    const blob = await (async () => { ${file} })();
    const reader = new FileReader();
    await new Promise(read => { reader.onload = read; reader.readAsDataURL(blob); });
    return [blob.type.split(';')[0], reader.result.split(',')[1]];
  })()`);
  const chooser = page.waitForEvent('filechooser');
  // Success and refusal both add exactly one entry: the width and height of a picture, the type of
  // a video, or the message of the refusal.
  await run(`
    const { pickMedia } = await import('@/platform/pickers');
    pickMedia(${options}).then(async ({ uri, mimeType }) => {
      const picked = await (await fetch(uri)).blob();
      const picture = mimeType.startsWith('image') && await createImageBitmap(picked);
      log.push(picture ? [picture.width, picture.height] : mimeType);
    }, refusal => log.push(refusal.message));`);
  await (await chooser).setFiles({ name: 'file', mimeType: mimeType ?? '', buffer: Buffer.from(content, 'base64') });
  await waitForLog(1);
  return (await log())[0];
}

/**
 * Larger than the picker lets through, yet almost blank, so that it stays small as a PNG.
 */
const LARGE = `
  const canvas = new OffscreenCanvas(4000, 3000);
  canvas.getContext('2d').fillRect(0, 0, 9, 9);
  return canvas.convertToBlob();`;
/**
 * Fifty frames of 50 ms last at least 2.5 seconds: too long for a limit of 1 and well within 60.
 * The colour changes each time because a canvas stream needs new drawing to give new frames.
 */
const FILM = `
  const canvas = document.createElement('canvas');
  const pen = canvas.getContext('2d');
  const recorder = new MediaRecorder(canvas.captureStream(20), { mimeType: 'video/webm' });
  const parts = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  recorder.start();
  const begin = performance.timeOrigin + performance.now();
  for (let frame = 0; frame < 50; frame++) {
    pen.fillStyle = frame % 2 ? 'red' : 'blue';
    pen.fillRect(0, 0, 300, 150);
    await new Promise(resolve => setTimeout(resolve, 50));
  }
  await new Promise(resolve => { recorder.onstop = resolve; recorder.stop(); });
  return new Blob(parts, { type: 'video/webm' });`;

// An expected pattern stands for a refusal, anything else for an accepted file. The photo of 4000
// by 3000 is halved; the crest is first cut to a square of 3000, then reduced to 1000.
for (const [what, options, file, expected] of [
  ['scales a photo down', "{ kind: 'image' }", LARGE, [2000, 1500]],
  ['scales a crest down', "{ kind: 'image', aspect: [1, 1] }", LARGE, [1000, 1000]],
  [
    'refuses an unreadable picture',
    "{ kind: 'image' }",
    "return new Blob(['x'], { type: 'image/png' })",
    /JPEG ou PNG/,
  ],
  ['takes a short video', "{ kind: 'video', maxSeconds: 60 }", FILM, 'video/webm'],
  ['refuses a long video', "{ kind: 'video', maxSeconds: 1 }", FILM, /^Cette vidéo dure \d+ secondes : 1 au plus/],
  ['refuses what isn’t a video', "{ kind: 'video' }", "return new Blob(['x'], { type: 'video/mp4' })", /format MP4/],
] as const)
  journey(`the picker ${what}`, async () => {
    const picked = await pickMade(options, file);
    if (expected instanceof RegExp) expect(picked).toMatch(expected);
    else expect(picked).toEqual(expected);
  });

journey('a picker that comes too long after the tap asks for another', async () => {
  // The own property hides the browser's value, so the picker believes that the tap is over. It
  // has to reject with a request to tap again, as browsers open no file chooser without a recent
  // gesture.
  await run(`
    Object.defineProperty(navigator, 'userActivation', { value: { isActive: false } });
    const { pickDocument } = await import('@/platform/pickers');
    log.push(await pickDocument().catch(failure => failure.message));`);
  expect(await log()).toEqual(['Appuyez encore une fois pour choisir un fichier.']);
});

journey('links open other sites and applications, never a script', async () => {
  const opened = page.waitForEvent('popup');
  // The first link would write `script` into this log if it ran, so comparing the whole log covers
  // that as well.
  await run(`
    const { openLink } = await import('@/platform/links');
    const links = ['javascript:opener.log.push("script")', 'data:text/html,x', 'korvel://shop', 'no link', 'https://club.test/'];
    for (const link of links) log.push(await openLink(link));`);
  // The first window to open is the one caught here, so an earlier link that opened one would fail
  // this line.
  expect((await opened).url()).toBe('https://club.test/');
  expect(await log()).toEqual([false, false, false, false, true]);
});

describe('recorder', () => {
  // Wraps the browser's function to keep hold of each track it hands out. `bind` is needed because
  // the function fails when called without its object. It has to run before the recorder asks for
  // a stream.
  const WATCH_STREAMS = `
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    window.tracks = [];
    navigator.mediaDevices.getUserMedia = async wanted => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };`;

  journey('gives a playable file under its true type, and frees the microphone', async () => {
    await page.context().grantPermissions(['microphone']);
    // Bytes 4 to 8 of an MP4 file read `ftyp`, which shows the true type whatever the recorder
    // claims, and decoding the sound proves that it plays. The two calls of `stop` overlap and
    // must give the same file.
    await run(`${WATCH_STREAMS}
      const { askForMicrophone, startRecording } = await import('@/platform/recorder');
      log.push(await askForMicrophone());
      const recording = await startRecording();
      await new Promise(resolve => setTimeout(resolve, 1500));
      const [file, again] = await Promise.all([recording.stop(), recording.stop()]);
      const bytes = await (await fetch(file.uri)).arrayBuffer();
      const isMp4 = new TextDecoder().decode(bytes.slice(4, 8)) === 'ftyp';
      const { duration } = await new AudioContext().decodeAudioData(bytes);
      log.push(file.mimeType === (isMp4 ? 'audio/mp4' : 'audio/webm'), duration > 0, again === file);
      log.push(tracks.map(track => track.readyState));`);
    // Two tracks, one from asking for the permission and one from recording: both must have ended,
    // or the browser would go on showing the microphone as in use.
    expect(await log()).toEqual(['granted', true, true, true, ['ended', 'ended']]);
  });

  journey('tells a refusal, and fails in French', async () => {
    // This journey grants no microphone, so the browser refuses both the question and the
    // recording.
    await run(`
      const { askForMicrophone, startRecording } = await import('@/platform/recorder');
      log.push(await askForMicrophone(), await startRecording().catch(failure => failure.message));`);
    expect(await log()).toEqual(['refused', expect.stringContaining('L’enregistrement a échoué')]);
  });
});

journey('a printable document is printed from a frame that runs none of its scripts', async () => {
  // `load` doesn't bubble, so the frame's is caught on the way down. Its `print` is replaced in
  // time to log the heading instead of opening a print dialog. A script in the document would add
  // `script` to the log.
  await run(`
    const { openPrintable } = await import('@/platform/print');
    document.addEventListener('load', ({ target: { contentWindow: frame } }) => {
      frame.print = () => log.push(frame.document.querySelector('h1').textContent);
    }, true);
    log.push(await openPrintable('<h1>Feuille de match</h1><script>parent.log.push("script")</script>'));`);
  expect(await log()).toEqual(['Feuille de match', true]);
});

journey('a held frame moves within its origin only, and gets no microphone, pop-up or redirection', async () => {
  // Collects the requests that really leave the frame, which is how a blocked navigation is told
  // from a loaded one.
  const requested: string[] = [];
  await page.context().grantPermissions(['microphone']);
  await page.context().route(/(player|elsewhere)\.test/, route => {
    requested.push(route.request().url());
    return route.fulfill({ contentType: 'text/html', body: '<p>Lecteur</p>' });
  });
  // The quotes in the address and in the label would end their attributes if they weren't escaped,
  // and `top.log` would then get a 1. The outer frame is allowed the microphone, so a refusal must
  // come from the page around the inner frame.
  await run(`
    const { pageAroundFrame } = await import('@/platform/heldFrame');
    document.addEventListener('load', () => log.push('loaded'), true);
    const srcdoc = pageAroundFrame('https://player.test/a?b="onload="top.log.push(1)&copy=1', 'https://player.test', '"');
    document.body.append(Object.assign(document.createElement('iframe'), { srcdoc, allow: 'microphone *' }));`);
  await waitForLog(1);
  // The held frame is two levels down: the page holds the `srcdoc` frame, which holds the player.
  const [frame] = page.mainFrame().childFrames()[0]?.childFrames() ?? [];
  if (!frame) throw new Error('No frame was drawn');
  // A blocked `open` returns null, while a blocked change of `top.location` throws, which the
  // async function turns into a rejection.
  const attempts = await frame.evaluate(`Promise.all([
    navigator.mediaDevices.getUserMedia({ audio: true }).then(() => 'heard', () => 'refused'),
    open('https://elsewhere.test/') ? 'opened' : 'refused',
    (async () => { top.location = 'https://elsewhere.test/'; })().then(() => 'left', () => 'refused'),
  ])`);
  expect(attempts).toEqual(['refused', 'refused', 'refused']);

  // A move within the frame's own origin has to work; the next one, to another site, has to be
  // stopped before it is requested.
  await frame.evaluate(`location = '/next'`);
  await frame.waitForURL('**/next');
  await frame.evaluate(`location = 'https://elsewhere.test/'`);
  await frame.waitForURL(url => url.hostname !== 'player.test').catch(() => {}); // a blocked navigation may fail the wait
  expect(requested).toEqual([
    'https://player.test/a?b=%22onload=%22top.log.push(1)&copy=1',
    'https://player.test/next',
  ]);
  // Just the load of the outer frame: nothing from the address ran as a script.
  expect(await log()).toEqual(['loaded']);
});
