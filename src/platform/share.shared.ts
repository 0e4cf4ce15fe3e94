export interface Shared {
  title?: string;
  message: string;
  url?: string;
}

/** The whole of what is shared, for places that take text alone. */
export const textWithAddress = ({ message, url }: Shared): string =>
  !url || message.includes(url) ? message : `${message}\n${url}`;
