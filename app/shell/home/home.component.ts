import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type Type, inject, signal } from '@angular/core';
import { FEATURES } from '@app/core/portals/feature';
import { portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';
import { homePage } from './home-page';

/** The page at "/". */
@Component({
  selector: 'home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: '<ng-container [ngComponentOutlet]="page()" />',
})
export class HomeComponent {
  protected readonly page = signal<Type<unknown> | null>(null);

  constructor() {
    const load = homePage(inject(FEATURES), portalOf(inject(UserService).user().role));
    void load().then((page) => this.page.set(page));
  }
}
