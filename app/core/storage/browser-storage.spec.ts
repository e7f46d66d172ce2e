/*
 * Tests the promise-based storage services against the browser's real storages: what comes back
 * for stored, foreign and missing values, how a refusal surfaces, and which object is injected
 * inside the phone apps.
 */
import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from './local-storage.service';
import { SessionStorageService } from './session-storage.service';

afterEach(() => {
  localStorage.clear();
  delete window.isApp;
  delete window.mobile;
});

it('keeps values apart from text that somebody else wrote', async () => {
  const storage = TestBed.inject(LocalStorageService);
  localStorage.setItem('foreign', 'abc');
  await storage.set('list', [{ id: 1 }]);
  // `undefined` is written as the JSON text "null", so it reads back like a missing key.
  await storage.set('nothing', undefined);

  expect(await storage.get('list')).toEqual([{ id: 1 }]);
  expect(await storage.get('foreign')).toBe('abc');
  expect(await storage.get('nothing')).toBeNull();
  expect(await storage.get('missing')).toBeNull();
  expect(await TestBed.inject(SessionStorageService).get('list')).toBeNull();

  await storage.remove('list');
  expect(await storage.get('list')).toBeNull();
});

it('rejects when the browser refuses to store', async () => {
  // The spy sits on the prototype because assigning `setItem` on the storage object itself would
  // store an item of that name.
  const refusal = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  await expect(TestBed.inject(LocalStorageService).set('key', 1)).rejects.toThrow('full');
  refusal.mockRestore();
});

it("uses the phone shell's storage inside the phone apps", () => {
  const storage = { isSupported: true as const, get: vi.fn(), set: vi.fn(), remove: vi.fn() };
  // Set before the injection, since the factory chooses the storage when the service is first
  // created.
  Object.assign(window, { isApp: true, mobile: { storage } });
  expect(TestBed.inject(LocalStorageService)).toBe(storage);
});
