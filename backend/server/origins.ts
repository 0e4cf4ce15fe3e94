/** Whose pages may talk to this server. A developer's browser also visits pages of strangers. */
import { isIP } from 'node:net';
import { networkInterfaces } from 'node:os';

const nameOf = (address: string): string | undefined => {
  try {
    return new URL(address).hostname.replace(/^\[|\]$/g, '');
  } catch {
    return undefined;
  }
};

const isThisMachine = (name: string) => /^(.+\.)?localhost$|^127(\.\d+){3}$|^::1$/.test(name);

const isOwnAddress = (name: string) =>
  Object.values(networkInterfaces()).some(addresses => addresses?.some(({ address }) => address === name));

export class Origins {
  private readonly names: (string | undefined)[];
  private readonly onNetwork: boolean;

  /** `host` is what the server listens on, `given` the further pages that belong to the application. */
  constructor(
    host: string,
    private readonly given: string[],
  ) {
    this.names = [host, ...given.map(nameOf)];
    this.onNetwork = !isThisMachine(host);
  }

  /** `own` is the address under which the page's request reached this server. */
  allows(origin: string, own: string): boolean {
    if (origin === own || this.given.includes(origin)) return true;
    const name = nameOf(origin);
    return name !== undefined && (isThisMachine(name) || (this.onNetwork && isOwnAddress(name)));
  }

  /**
   * Against DNS rebinding: a stranger's page can make its own name resolve to this machine. That
   * name then appears in the Host header; a numeric address can't be such a name.
   */
  answersTo({ hostname }: URL): boolean {
    const name = hostname.replace(/^\[|\]$/g, '');
    return isThisMachine(name) || isIP(name) !== 0 || this.names.includes(name);
  }
}
