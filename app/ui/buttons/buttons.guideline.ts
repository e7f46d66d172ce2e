import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnDefaultDirective } from './btn-default.directive';
import { BtnIconDefaultDirective } from './btn-icon-default.directive';
import { BtnIconDirective } from './btn-icon.directive';
import { BtnDirective } from './btn.directive';
import { LinkIconDirective } from './link-icon.directive';
import { LinkTextDirective } from './link-text.directive';
import { LinkDirective } from './link.directive';
import type { ButtonColor, ButtonSize } from './button-base.directive';

@Component({
  selector: 'guideline-buttons',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    BtnIconDefaultDirective,
    BtnIconDirective,
    LinkDirective,
    LinkIconDirective,
    LinkTextDirective,
  ],
  templateUrl: './buttons.guideline.html',
})
export default class ButtonsGuideline {
  protected readonly colors: ButtonColor[] = ['primary', 'warning', 'danger', 'master', 'neutral'];
  protected readonly sizes: ButtonSize[] = ['xs', 'sm', 'md', 'lg'];
}
