/** A slash would lead below the record, or beside it; the other names are refused by the backend. */
export const isDocumentId = (id: string): boolean => id !== '' && !id.includes('/') && !/^(\.\.?|__.*__)$/.test(id);
