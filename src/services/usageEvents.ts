/** Screens report here what people use. Nothing is recorded, and nothing leaves the device. */
export function trackV3Event(_name: string, _properties?: Record<string, unknown>): void {}
