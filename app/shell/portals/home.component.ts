/*
 * Calls the loader that the token's signal holds at creation and shows the component once it
 * arrives; until then null leaves the outlet empty.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { from } from 'rxjs';
import { HOME_PAGE } from './home-page';

@Component({
  selector: 'home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: '<ng-container [ngComponentOutlet]="page()" />',
})
export class HomeComponent {
  protected readonly page = toSignal(from(inject(HOME_PAGE)()()), { initialValue: null });
}
