/*
 * Checks what an avatar shows for different records, how it reacts to a picture that fails, and
 * which name an account goes by. The avatar tests render it inside a small page whose signals
 * stand for the parent's inputs; the name test calls the pipe's static method without rendering.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ImageSize } from '../../services/media/image-size';
import { AccountUserInfoPipe } from './account-user-info.pipe';
import { AvatarComponent, type AvatarItem } from './avatar.component';

@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent],
  template: `<avatar [item]="item()" [sizeType]="sizeType()" />`,
})
class PageComponent {
  readonly item = signal<AvatarItem | null>(null);
  readonly sizeType = signal(ImageSize.Tiny);
}

/**
 * Has the tiny size alone, so asking for `Preview` finds no address and leads to the initials.
 */
const sizes = { [ImageSize.Tiny]: { url: '/tiny.jpg' } };

// The fourth value is optional; rows without it are shown in the tiny size.
it.each<[string, object | null, string, ImageSize?]>([
  ['its picture', { name: 'Anna', avatar: { ext: 'jpg', sizes } }, '/tiny.jpg'],
  ['its picture from a JSON:API record', { name: 'Anna', avatar: { meta: { sizes } } }, '/tiny.jpg'],
  ['a vector picture as it is stored', { name: 'Anna', avatar: { ext: 'svg', file_url: '/anna.svg', sizes } }, '/anna.svg'],
  ['initials without a picture', { name: 'Anna Maria Lopez' }, 'AM'],
  ['initials while that size is missing', { name: 'anna', avatar: { sizes } }, 'A', ImageSize.Preview],
  ['an icon for nobody', null, 'ri-user-fill'],
])('An avatar shows %s', (_what, item, shown, sizeType = ImageSize.Tiny) => {
  const fixture = TestBed.createComponent(PageComponent);
  fixture.componentInstance.item.set(item);
  fixture.componentInstance.sizeType.set(sizeType);
  fixture.detectChanges();
  const page: HTMLElement = fixture.nativeElement;
  // Tries picture, text and icon in turn. It takes `||` because the text is an empty string, not
  // null, when only the icon is there.
  const found = page.querySelector('img')?.getAttribute('src') || page.textContent.trim() || page.querySelector('avatar-stub')?.className;
  expect(found).toContain(shown);
});

it('An avatar falls back to the initials when its picture can’t be loaded', () => {
  const fixture = TestBed.createComponent(PageComponent);
  fixture.componentInstance.item.set({ name: 'Anna', avatar: { sizes } } as AvatarItem);
  fixture.detectChanges();
  // The event stands for a failed load; the change detection after it renders the fallback.
  fixture.nativeElement.querySelector('img').dispatchEvent(new Event('error'));
  fixture.detectChanges();
  expect(fixture.nativeElement.textContent.trim()).toBe('A');
});

// An empty company name counts as none, so the second account goes by its first name.
it.each([
  [{ isCompany: true, company: 'Lee Homes', firstName: 'Ann' }, 'Lee Homes'],
  [{ isCompany: true, company: '', firstName: 'Ann' }, 'Ann'],
  [{ isCompany: false, company: 'Lee Homes', firstName: 'Ann', name: 'Ann Lee' }, 'Ann'],
  [{ name: 'Ann Lee' }, 'Ann Lee'],
])('The account %o goes by the name %s', (user, name) => {
  // Comparing the whole object also checks that the other fields come through unchanged.
  expect(AccountUserInfoPipe.transform(user)).toEqual({ ...user, name });
});
