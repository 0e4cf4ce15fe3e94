/*
 * Calls authLayout directly with plain sizes and insets, so no hook or provider has to be
 * rendered. The first table pins the compact limits and the width caps, the second the vertical
 * room.
 */
import { authLayout } from './useAuthLayout';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

test.each([
  [375, 812, { compact: true }],
  [430, 779, { compact: true }],
  [390, 780, { compact: false, pad: 16 }],
  [300, 800, { pad: 12, logoWidth: 160, contentMaxWidth: 276 }],
  [1024, 800, { logoWidth: 188, contentMaxWidth: 420 }],
])('a window of %i × %i has %j', (width, height, sizes) => {
  expect(authLayout({ width, height }, NO_INSETS)).toMatchObject(sizes);
});

// A top inset of 24 gives 24 - 6 + 4 = 22, while one of 3 is clamped to 0 and leaves 4.
test.each([
  [{}, 0, [4, 24, 110]],
  [{ top: 3 }, 0, [4, 24, 110]],
  [{ top: 24, bottom: 34 }, 0, [22, 50, 136]],
  [{ top: 3 }, 24, [22, 24, 110]],
])('insets of %j under a status bar of %i leave %j', (insets, statusBar, room) => {
  const layout = authLayout({ width: 390, height: 844 }, { ...NO_INSETS, ...insets }, statusBar);
  const withFooter = layout.tabBarScrollInset({ stickyFooter: true, extra: 10 });
  expect([layout.headerTopPad, layout.scrollBottom, withFooter]).toEqual(room);
});
