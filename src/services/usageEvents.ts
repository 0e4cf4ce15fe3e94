/** Kept for the day when usage is measured. It records nothing, so no screen calls it. */
export function trackV3Event(_name: string, _properties?: Record<string, unknown>): void {}
