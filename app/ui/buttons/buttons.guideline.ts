/*
 * Shows the buttons and links of this folder on a guideline page, whose markup stands in the
 * template file. The class itself holds only data: the colours with the values of their states,
 * and the sizes.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { GuidelineColorPaletteComponent, type StateColors } from '../guideline/guideline-color-palette.component';
import { BtnDefaultDirective } from './btn-default.directive';
import { BtnIconDefaultDirective } from './btn-icon-default.directive';
import { BtnIconDirective } from './btn-icon.directive';
import { BtnDirective } from './btn.directive';
import type { ButtonColor, ButtonSize } from './button-base.directive';
import { LinkAddDirective } from './link-add.directive';
import { LinkColorDirective } from './link-color.directive';
import { LinkIconDirective } from './link-icon.directive';
import { LinkTextDirective } from './link-text.directive';
import { LinkDirective } from './link.directive';

@Component({
  selector: 'guideline-buttons',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    BtnIconDefaultDirective,
    BtnIconDirective,
    GuidelineColorPaletteComponent,
    LinkDirective,
    LinkAddDirective,
    LinkColorDirective,
    LinkIconDirective,
    LinkTextDirective,
  ],
  templateUrl: './buttons.guideline.html',
})
export default class ButtonsGuideline {
  /**
   * These values do not style the buttons, which get the colour's name as a class and their look
   * from the global style sheet, so a change there has to be repeated here. The compiler checks
   * each name but does not notice when a new `ButtonColor` is absent from the list.
   */
  protected readonly colors: { name: ButtonColor; states: StateColors }[] = [
    { name: 'primary', states: { normal: '#338033', hover: '#2d782d', active: '#245c24' } },
    { name: 'warning', states: { normal: '#b44d12', hover: '#9e3f0e', active: '#8d2b0b' } },
    { name: 'danger', states: { normal: '#d13f3f', hover: '#ba2525', active: '#a61b1b' } },
    { name: 'master', states: { normal: '#5c7690', hover: '#486581', active: '#334e68' } },
    { name: 'neutral', states: { normal: '#102a43', hover: '#102a43', active: '#32435a' } },
  ];
  /**
   * Every `ButtonSize` from small to large; a new one has to be added by hand too.
   */
  protected readonly sizes: ButtonSize[] = ['xs', 'sm', 'md', 'lg'];
}
