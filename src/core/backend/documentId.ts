/** An id with a slash would address another path; the backend refuses the other names. */
export const isDocumentId = (id: string): boolean => id !== '' && !id.includes('/') && !/^(\.\.?|__.*__)$/.test(id);
