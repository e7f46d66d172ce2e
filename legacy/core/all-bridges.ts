import type { BridgeFile } from './bridges';

/** For the release. In a file of its own: whoever loads this one needs every one of those that it finds. */
export const bridgeFiles = Object.values(import.meta.glob<BridgeFile>('/app/**/*.bridge.ts', { eager: true }));
