/*
 * Puts the two-step status and the login sessions into the staff frame. Neither gets an input, so
 * the status shows no article link and its Disable button is never blocked.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProfileSessionComponent } from '../security/profile-session.component';
import { TwoFactorStatusComponent } from '../security/two-factor-status.component';
import { StaffAccountComponent } from './staff-account.component';

@Component({
  selector: 'profile-security',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProfileSessionComponent, StaffAccountComponent, TwoFactorStatusComponent],
  template: `
    <staff-account>
      <two-factor-status />
      <profile-session />
    </staff-account>
  `,
})
export class StaffSecurityComponent {}
