import { backHandlers } from './backButton.shared';

const handlers = backHandlers();

/** `press` returns false when no listener handled it, which would leave the application. */
export const fakeBackButton = { press: handlers.press, reset: handlers.clear };

export const onBackPress = handlers.add;
