/** What a person answered, or that this device has nothing to ask about. */
export type Permission = 'granted' | 'refused' | 'unavailable';

export const permissionOf = ({ granted }: { granted: boolean }): Permission => (granted ? 'granted' : 'refused');
