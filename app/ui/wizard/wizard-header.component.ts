import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnIconDirective } from '../buttons/btn-icon.directive';
import { LinkIconDirective } from '../buttons/link-icon.directive';
import { StepperDotComponent } from '../display/page-pieces/stepper-dot.component';
import { StepperComponent } from '../display/page-pieces/stepper.component';
import { MediaService } from '../services/viewport/media.service';
import type { Wizard } from './wizard';
import { WizardMobileHeaderComponent } from './wizard-mobile-header.component';

/** Where the user is in a wizard, with the ways back and out. It takes the place of the shell's header. */
@Component({
  selector: 'ks-wizard-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The shell's pieces give way to it.
  encapsulation: ViewEncapsulation.None,
  imports: [BtnIconDirective, LinkIconDirective, StepperComponent, StepperDotComponent, RouterLinkDirective, WizardMobileHeaderComponent],
  templateUrl: './wizard-header.component.html',
  styleUrl: './wizard-header.component.css',
})
export class WizardHeaderComponent {
  readonly wizard = input.required<Wizard>();
  readonly exitLink = input.required<string>();

  protected readonly isMobile = inject(MediaService).isMobile;
}
