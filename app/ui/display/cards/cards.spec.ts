import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { UrlService } from '@app/core/router/url.service';
import { EContactInfoComponent } from '../info/e-contact-info.component';
import { ShortInfoComponent } from '../info/short-info.component';
import { TooltipDirective } from '../tooltip/tooltip.directive';
import { CardIdComponent } from './card-id.component';
import { CardMessageComponent } from './card-message.component';

@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardIdComponent, CardMessageComponent, EContactInfoComponent, ShortInfoComponent],
  template: `
    <card-id [id]="id()" />
    <card-message channelName="tenants" threadId="9" [clientId]="id()" [disabled]="isDisabled()" [newMessages]="news()" />
    <short-info [item]="{ name: 'Ann Lee' }" />
    <short-info linkUrl="/ann" [item]="{ name: 'Ann Lee' }"><ng-template #subtitle>Tenant</ng-template></short-info>
    <e-contact-info email="ann@demo.test" />
    <e-contact-info email="ann@demo.test" phone="+12125550144" />
  `,
})
class PageComponent {
  readonly id = signal(12345);
  readonly isDisabled = signal(false);
  readonly news = signal(0);
}

describe('On a card', () => {
  const url = vi.fn();
  const open = () => {
    url.mockReset();
    TestBed.configureTestingModule({ providers: [{ provide: UrlService, useValue: { url } }] });
    const fixture = TestBed.createComponent(PageComponent);
    fixture.detectChanges();
    const texts = (selector: string) =>
      [...(fixture.nativeElement as HTMLElement).querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
    return { fixture, page: fixture.componentInstance, texts };
  };

  it('a long number is cut and told in full by its tooltip', () => {
    const { fixture, page, texts } = open();
    const tooltip = fixture.debugElement.query(By.css('card-id span')).injector.get(TooltipDirective);
    expect([texts('card-id'), tooltip.tooltipDisabled()]).toEqual([['#12345'], true]);
    page.id.set(1234567);
    fixture.detectChanges();
    expect([texts('card-id'), tooltip.tooltipDisabled(), tooltip.content()]).toEqual([['#1234…'], false, '#1234567']);
  });

  it('the way to the messages leads to their thread, and marks new ones', () => {
    const { fixture, page } = open();
    const link: HTMLAnchorElement = fixture.nativeElement.querySelector('.card-message');
    link.click();
    expect(url).toHaveBeenCalledExactlyOnceWith('/messages?clientId=12345&channel=tenants&threadId=9');
    expect(link.classList).not.toContain('active');
    page.news.set(3);
    page.isDisabled.set(true);
    fixture.detectChanges();
    link.click();
    expect([link.classList.contains('active'), url.mock.calls.length]).toEqual([true, 1]);
  });

  it('a person has a line of detail where one is given, and a link where there is one', () => {
    const { texts } = open();
    expect([texts('[data-test=short-info-subtitle]'), texts('h2'), texts('.title a')]).toEqual([['Tenant'], ['Ann Lee'], ['Ann Lee']]);
  });

  it('phone and e-mail are set apart only when there are both', () => {
    const { fixture } = open();
    const parts = [...fixture.nativeElement.querySelectorAll('e-contact-info')].map(({ children }) =>
      [...children].map((part: HTMLElement) => part.dataset['test'] ?? part.className),
    );
    expect(parts).toEqual([['user-email'], ['user-phone', 'separator', 'user-email']]);
  });
});
