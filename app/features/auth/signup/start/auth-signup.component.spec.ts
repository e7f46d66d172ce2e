import { TestBed } from '@angular/core/testing';
import { setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { BreadcrumbService } from '@app/shell/frame/breadcrumb.service';
import { AuthRouterService } from '../../auth-router.service';
import { SignupDataService } from '../../signup-data.service';
import { AuthSignupComponent } from './auth-signup.component';

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['finds the address of the invitation', '', 'lucy@new.test'],
  ['keeps the address typed meanwhile', 'other@new.test', 'other@new.test'],
])('whoever was invited %s', async (_what, typed, shown) => {
  let answer!: (data: { email: string }) => void;
  const getSignupData = () => new Promise((resolve) => (answer = resolve));
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthRouterService, useValue: { state: { params: {} } } },
      { provide: BreadcrumbService, useValue: { addLinkCrumb: () => undefined } },
      { provide: SignupDataService, useValue: { getSignupData } },
    ],
  });
  setUpCoreHttp();
  // The field comes into view with the focus.
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const fixture = TestBed.createComponent(AuthSignupComponent);
  await fixture.whenStable();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('[data-test=email] input');
  if (typed) {
    field.value = typed;
    field.dispatchEvent(new Event('input'));
  }
  answer({ email: 'lucy@new.test' });
  await fixture.whenStable();
  expect(field.value).toBe(shown);
});
