/*
 * Checks how FileUrlService picks an address and how FileExtensionService reads an extension. The
 * first comes from the injector, as it needs a configuration; the second is simply constructed.
 */
import { TestBed } from '@angular/core/testing';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { FileExtensionService } from './file-extension.service';
import { FileUrlService } from './file-url.service';
import { ImageSize } from './image-size';
import { ImageType } from './image-type';

it('finds the picture in its size, or else the stub of its type', () => {
  // Must come before the injection, since the service reads its stub folders once, when it is
  // created.
  TestBed.configureTestingModule({ providers: [{ provide: APP_CONFIG, useValue: { files: { dir: { [ImageType.UserAva]: 'user' } } } }] });
  const service = TestBed.inject(FileUrlService);
  const sizes = { [ImageSize.Tiny]: { url: '/tiny.jpg' } };

  expect(service.getAvatarUrl({ sizes }, ImageType.UserAva, ImageSize.Tiny)).toBe('/tiny.jpg');
  expect(service.getAvatarUrl({ meta: { sizes } }, ImageType.UserAva, ImageSize.Tiny)).toBe('/tiny.jpg');
  expect(service.getAvatarUrl({ sizes }, ImageType.UserAva, ImageSize.Preview)).toBe('/images/shared/stubs/user/preview.jpg');
  // Without a file there is no size, and without a folder for LawAva no stub either.
  expect(service.getAvatarUrl(null, ImageType.LawAva, ImageSize.Preview)).toBeUndefined();
});

// The pattern wants a character other than a dot before the last dot, so .env has no extension.
it.each([
  ['Photo.of.us.JPG', 'jpg'],
  ['README', undefined],
  ['.env', undefined],
])('the extension of %s is %s', (name, extension) => {
  expect(new FileExtensionService().getFileNameExtension(name)).toBe(extension);
});
