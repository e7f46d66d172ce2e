import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type Type, inject, signal } from '@angular/core';
import { FEATURES } from '@app/core/portals/feature';
import { portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';

/** The page at "/": that of the role, or a plain one as long as no feature brings it. */
@Component({
  selector: 'home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: '<ng-container [ngComponentOutlet]="page()" />',
})
export class HomeComponent {
  protected readonly page = signal<Type<unknown> | null>(null);

  constructor() {
    const portal = portalOf(inject(UserService).user().role);
    const load = inject(FEATURES).flatMap(({ home }) => (portal && home?.[portal]) ?? [])[0] ?? loadPlainHome;
    void load().then((page) => this.page.set(page));
  }
}

const loadPlainHome = () => import('../plain/plain-home.component').then((file) => file.PlainHomeComponent);
