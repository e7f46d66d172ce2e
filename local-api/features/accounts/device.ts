/*
 * Describes the device behind a request from its address and headers, with null for a browser or
 * system that no pattern recognises.
 */
import type { Call } from '../../core/call';
import type { Device } from '../../core/tables';

/** Most name those before them too: the first that fits is meant. */
const BROWSERS: Readonly<Record<string, RegExp>> = {
  Edge: /\bEdg(A|iOS)?\//,
  Opera: /\bOPR\//,
  'Samsung Internet': /\bSamsungBrowser\//,
  Firefox: /\b(Firefox|FxiOS)\//,
  Chrome: /\b(Headless)?(Chrome|CriOS)\//,
  Safari: /\bSafari\//,
};

/**
 * Order matters here too: an iPhone's agent also contains "Mac OS X" and an Android one "Linux",
 * so the narrower marks have to be tried first.
 */
const SYSTEMS: Readonly<Record<string, RegExp>> = {
  iOS: /iPhone|iPad/,
  Android: /Android/,
  'Mac OS X': /Mac OS X/,
  Windows: /Windows/,
  'Chrome OS': /CrOS/,
  Linux: /Linux/,
};

const find = (names: Readonly<Record<string, RegExp>>, agent: string): string | null =>
  Object.entries(names).find(([, mark]) => mark.test(agent))?.[0] ?? null;

export function deviceOf({ asked: { headers, ip = '' }, now }: Call): Device {
  const agent = String(headers['user-agent'] ?? '');
  return {
    ip: ip.replace(/^::ffff:/, ''),
    started_at: now,
    ua_family: find(BROWSERS, agent),
    os_family: find(SYSTEMS, agent),
    is_app: !!headers['x-client-device-id'],
  };
}
