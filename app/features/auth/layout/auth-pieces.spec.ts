/*
 * Tests three small parts of the sign-in screens: the password checklist, the placeholder boxes of
 * a code, and the link between screens. The first two are rendered and their elements counted; the
 * link directive is built by itself against a stubbed UISref.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, Validators } from '@angular/forms';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';
import { UISref } from '@uirouter/angular';
import { AUTH_MODAL, AuthRouterService } from '../auth-router.service';
import { AuthPasswordChecklistComponent } from '../shared/auth-password-checklist.component';
import { AuthRouterLinkDirective } from './auth-router-link.directive';
import { LoadingConfirmCodeComponent } from './loading-confirm-code.component';

// Confirmation is a step of its own, counted even for an empty password. 'abcdefg1' has the eight
// characters and takes two steps, 'Demo-1234' takes a third, and with the confirmation that makes
// four.
it.each([
  ['', false, 0],
  ['', true, 1],
  ['abc', false, 0],
  ['abcdefg1', false, 2],
  ['Demo-1234', false, 3],
  ['Demo-1234', true, 4],
])('of the steps to a new password, "%s" (confirmed: %s) has taken %d', async (password, isConfirmed, steps) => {
  const { minLength, required } = Validators;
  const control = new FormControl('', [required, minLength(8), PasswordValidators.passwordRegister, PasswordValidators.passwordSpecial]);
  const fixture = TestBed.createComponent(AuthPasswordChecklistComponent);
  fixture.componentRef.setInput('passwordControl', control);
  fixture.componentRef.setInput('passwordMatch', isConfirmed);
  await fixture.whenStable();
  // Set after the first rendering, so the bars have to follow the control and not just show its
  // first value.
  control.setValue(password);
  await fixture.whenStable();
  expect(fixture.nativeElement.querySelectorAll('[data-test=bar].valid')).toHaveLength(steps);
});

it('draws as many boxes as the code will have', async () => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [LoadingConfirmCodeComponent],
    template: `<loading-confirm-code /><loading-confirm-code length="4" /><loading-confirm-code length="0" /><loading-confirm-code
        length="abc"
      />`,
  })
  class Host {}
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  const codes: HTMLElement[] = [...fixture.nativeElement.children];
  // Attributes arrive as strings: "4" gives 4 boxes, while a missing length, "0" and "abc" give 6.
  expect(codes.map((code) => code.childElementCount)).toEqual([6, 4, 6, 6]);
});

it.each([
  [false, ['the page'], []],
  [true, [], [['auth.signup', { email: 'a@b.test' }]]],
])('in a dialog (%s), a link between screens moves %o', (isModal, moved, moves) => {
  const navigate = vi.fn();
  const page: string[] = [];
  const link = { state: 'auth.signup', params: { email: 'a@b.test' }, go: () => void page.push('the page') };
  TestBed.configureTestingModule({
    providers: [
      { provide: UISref, useValue: link },
      { provide: AUTH_MODAL, useValue: isModal },
      { provide: AuthRouterService, useValue: { navigate } },
    ],
  });
  // Building the directive is all that happens before go is called, so its constructor must
  // already have changed what link.go does in a dialog.
  TestBed.runInInjectionContext(() => new AuthRouterLinkDirective());
  link.go();
  expect(page).toEqual(moved);
  expect(navigate.mock.calls).toEqual(moves);
});
