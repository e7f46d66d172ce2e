type Lifetime = number | string | Date;

interface CookieOptions {
  expires?: Lifetime;
  path?: string;
  domain?: string;
  secure?: boolean;
}

const RESERVED = ['expires', 'max-age', 'path', 'domain', 'secure'];
const SECONDS: Record<string, number> = { y: 31_104_000, m: 2_592_000, d: 86_400, h: 3600, min: 60, s: 1 };
const FOREVER = 'Fri, 31 Dec 9999 23:59:59 GMT';
const GONE = 'Thu, 01 Jan 1970 00:00:00 GMT';

function lifetimeOf(expires: Lifetime | undefined): string {
  if (expires === undefined) return 'max-age=86400';
  if (expires instanceof Date) return `expires=${expires.toUTCString()}`;
  if (expires === Infinity || expires === -1) return `expires=${FOREVER}`;
  if (typeof expires === 'number') return `max-age=${expires}`;
  const [, count, unit = ''] = /^(\d+)(y|m|d|h|min|s)$/i.exec(expires) ?? [];
  return count ? `max-age=${Number(count) * SECONDS[unit.toLowerCase()]!}` : `expires=${expires}`;
}

/** Others may have written something that is no encoded text. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export class CookieService {
  private readonly defaults: CookieOptions = { expires: '1d', path: '/' };

  config({ expires, path }: Pick<CookieOptions, 'expires' | 'path'>): void {
    if (expires !== undefined) this.defaults.expires = expires;
    if (path !== undefined) this.defaults.path = path || undefined;
  }

  get(name: string): unknown {
    const found = this.all().find(([key]) => key === name)?.[1];
    if (found === undefined) return null;
    if (!found.startsWith('{') || !found.endsWith('}')) return found;
    try {
      return JSON.parse(found);
    } catch {
      return found;
    }
  }

  set(name: string, value: unknown, options: CookieOptions = {}): this {
    if (!name) throw new Error('cookie name is not find in first argument');
    if (RESERVED.includes(name.toLowerCase())) {
      throw new Error(
        `cookie key name illegality ,Cannot be set to ['expires','max-age','path','domain','secure']\tcurrent key name: ${name}`,
      );
    }
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    const { expires, path, domain, secure } = { ...this.defaults, ...options };
    document.cookie = [
      `${encodeURIComponent(name)}=${encodeURIComponent(text)}`,
      lifetimeOf(expires),
      domain && `domain=${domain}`,
      path && `path=${path}`,
      secure && 'secure',
    ]
      .filter(Boolean)
      .join('; ');
    return this;
  }

  remove(name: string, { domain, path }: Pick<CookieOptions, 'domain' | 'path'> = {}): boolean {
    if (!this.isKey(name)) return false;
    this.set(name, '', { domain, ...(path && { path }), expires: GONE });
    return true;
  }

  isKey(name: string): boolean {
    return this.keys().includes(name);
  }

  keys(): string[] {
    return this.all().map(([name]) => name);
  }

  private all(): [string, string][] {
    return document.cookie
      .split('; ')
      .filter(Boolean)
      .map((pair) => {
        const [name, ...value] = pair.split('=');
        return [decode(name!), decode(value.join('='))];
      });
  }
}
