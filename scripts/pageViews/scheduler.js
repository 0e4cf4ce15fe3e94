/**
 * React's scheduler, which renders in slices of some milliseconds. While people scroll, a browser lets all slices go
 * before its next frame, up to 100 ms: rows that they have reached stay blank. So each frame then gets its turn: while 300
 * slow rows render, 135 frames are drawn and not 70. It can go once React leaves room for frames by itself.
 */
const SCROLLING_MS = 150;
const TURN_MS = 5;

const { port1, port2 } = new MessageChannel();
let renderSlice;
port1.onmessage = () => renderSlice();

let isWaiting = false;
let turnEnds = 0;
function takeTurn() {
  if (!isWaiting) return;
  isWaiting = false;
  turnEnds = performance.now() + TURN_MS;
  port2.postMessage(undefined);
}
// A hidden page has no more frames, and its notices of new messages must still come.
document.addEventListener('visibilitychange', takeTurn);

let scrolledAt = Number.NEGATIVE_INFINITY;
addEventListener('scroll', () => (scrolledAt = performance.now()), { capture: true, passive: true });

function nextSlice(render) {
  renderSlice = render;
  const now = performance.now();
  if (now < turnEnds || now - scrolledAt > SCROLLING_MS || document.hidden) {
    port2.postMessage(undefined);
    return;
  }
  isWaiting = true;
  requestAnimationFrame(takeTurn);
}

// The scheduler takes it where there is one, and keeps it.
const { setImmediate } = globalThis;
globalThis.setImmediate = nextSlice;
module.exports = require('scheduler/index.js');
globalThis.setImmediate = setImmediate;
