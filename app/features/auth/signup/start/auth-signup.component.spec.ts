/*
 * Checks the first page of the sign-up in the two places where something can happen while it
 * waits: the address of an invitation that arrives late, and the host's verdict on an address.
 * Each test opens the real component with a stubbed router service and decides itself when the
 * answer comes.
 */
import { TestBed } from '@angular/core/testing';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { AuthRouterService } from '../../auth-router.service';
import { SignupDataService } from '../../signup-data.service';
import { AuthSignupComponent } from './auth-signup.component';

const navigate = vi.fn();

async function open(invitation: Promise<{ email?: string }>) {
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthRouterService, useValue: { state: { params: { role: 'tenant' } }, navigate } },
      { provide: BreadcrumbService, useValue: { addLinkCrumb: () => undefined } },
      { provide: SignupDataService, useValue: { getSignupData: () => invitation } },
    ],
  });
  const { host } = setUpCoreHttp();
  // The field comes into view with the focus.
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const fixture = TestBed.createComponent(AuthSignupComponent);
  await fixture.whenStable();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('[data-test=email] input');
  // Setting the value from code tells Angular nothing; the input event is what updates the control
  // and makes it dirty.
  const type = (email: string) => {
    field.value = email;
    field.dispatchEvent(new Event('input'));
  };
  return { field, fixture, host, type };
}

afterEach(() => {
  // The mock is shared by the whole file, so calls left from one test would be counted in the
  // next.
  navigate.mockReset();
  vi.unstubAllGlobals();
});

it.each([
  ['finds the address of the invitation', '', 'lucy@new.test'],
  ['keeps the address typed meanwhile', 'other@new.test', 'other@new.test'],
])('whoever was invited %s', async (_what, typed, shown) => {
  // Keeps the resolve function, so that the invitation can be answered after the visitor has
  // typed.
  let answer!: (data: { email: string }) => void;
  const { field, fixture, type } = await open(new Promise((resolve) => (answer = resolve)));
  if (typed) type(typed);
  answer({ email: 'lucy@new.test' });
  await fixture.whenStable();
  expect(field.value).toBe(shown);
});

it.each([
  ['goes on to the form', false, ['auth.signup', 'auth.signupForm']],
  ['stays on the page that was opened meanwhile', true, ['auth.signup']],
])('whoever has a free address %s', async (_what, isGone, moves) => {
  const { fixture, host, type } = await open(Promise.resolve({}));
  type('ada@new.test');
  fixture.nativeElement.querySelector('[data-test=continue-with-email]').click();
  const asked = await vi.waitFor(() => host.expectOne(`${API}/auth/signup/validation`));
  // Has to come between the request and its answer, as that is the moment when the visitor leaves.
  if (isGone) fixture.destroy();
  asked.flush({});
  // Lets the promises that follow the answer run out. Without it the second case could pass merely
  // because nothing had moved yet.
  await new Promise((resolve) => setTimeout(resolve));
  expect(navigate.mock.calls.map(([state]) => state)).toEqual(moves);
  expect(navigate).toHaveBeenLastCalledWith(moves.at(-1), expect.objectContaining({ email: 'ada@new.test' }));
});
