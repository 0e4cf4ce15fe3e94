import { backHandlers } from './backButton.shared';

const handlers = backHandlers();

/** `press` gives false when nobody dealt with it and the person leaves the application. */
export const fakeBackButton = { press: handlers.press, reset: handlers.clear };

export const onBackPress = handlers.add;
