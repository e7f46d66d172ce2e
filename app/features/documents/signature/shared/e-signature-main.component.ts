/*
 * Joins initials, a typed name and a drawing canvas into one form control. Values from outside
 * arrive in `writeValue`, which resets the inner group silently and has the pad show the drawing;
 * changes by the user leave through `report`, which builds the value for the open tab. The pad is
 * loaded only after the first render, so a value may be there before it: `showDrawing` therefore
 * runs both on writing and once the pad is ready.
 */
import '@fontsource/caveat';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  type ElementRef,
  Injector,
  NgZone,
  afterNextRender,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, NgControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { MaxLengthMaskDirective } from '@app/ui/forms/masks/max-length-mask.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { merge } from 'rxjs';
import { SignatureLimits, type SignatureValue } from '../../template/api/signature';
import { SignaturePadCanvas } from './signature-pad-canvas';

export enum SignatureTab {
  Type = 'type',
  Draw = 'draw',
}

const rules = (maxLength: number) => [Validators.required, Validators.maxLength(maxLength), FormValidators.alphaNumDashDots];
/**
 * A single list, so that `setMode` can put the same rules back after the Draw tab has taken them
 * off.
 */
const nameRules = rules(SignatureLimits.MAX_NAME_LENGTH);

/**
 * Makes an electronic signature: initials, and a name or a drawing. What the signer has to know and to agree to is its content.
 * Its own `formGroup` shows what is missing: `triggerValidation()` there, before the signature is sent.
 */
@Component({
  selector: 'e-signature-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkDirective,
    MaxLengthMaskDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    TabActionDirective,
    TabsComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './e-signature-main.component.html',
  styleUrl: './e-signature-main.component.css',
  host: { '[class.is-draw]': 'isDraw()', '[class.is-type]': '!isDraw()' },
  providers: provideControl(() => ESignatureMainComponent),
})
export class ESignatureMainComponent extends KitControlBase<SignatureValue> {
  /**
   * `dataUrl` has no validator, so the group can be valid without a drawing. `isUndrawn` shows
   * that case, and `signatureValidator` refuses it on the outer control.
   */
  readonly formGroup = new FormGroup({
    initials: new FormControl('', { nonNullable: true, validators: rules(SignatureLimits.MAX_INITIALS_LENGTH) }),
    dataUrl: new FormControl<string | null>(null),
    confirm_name: new FormControl('', { nonNullable: true, validators: nameRules }),
  });

  protected readonly tabs = SignatureTab;
  protected readonly limits = SignatureLimits;
  protected readonly isDraw = signal(false);
  /** A stored picture that the pad couldn't take over. It is shown as it is, and stays the signature until another one is drawn. */
  protected readonly keptPicture = signal<string | undefined>(undefined);

  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly injector = inject(Injector);
  private readonly view = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);
  private pad?: SignaturePadCanvas;

  protected get isUndrawn(): boolean {
    const { touched, value } = this.formGroup.controls.dataUrl;
    return touched && !value;
  }

  constructor() {
    super();
    const { dataUrl } = this.formGroup.controls;
    // Once another field was touched, the group's own touched state no longer changes, so a first
    // touch of `dataUrl` has to be heard on that control itself. `isUndrawn` reads plain
    // properties, not signals, hence the `markForCheck`.
    merge(this.formGroup.events, dataUrl.events)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (this.formGroup.touched) this.onTouched();
        this.view.markForCheck();
      });
    this.formGroup.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.report());
    const destroyRef = inject(DestroyRef);
    afterNextRender(async () => {
      // Outside the zone, the pointer events of a stroke don't each start change detection. Only
      // the end of a stroke goes back in.
      const pad = await this.zone.runOutsideAngular(() => SignaturePadCanvas.open(this.canvas().nativeElement));
      // The component may be gone by the time the import is done, too late to register a clean-up.
      if (destroyRef.destroyed) return pad.close();
      destroyRef.onDestroy(() => pad.close());
      // A kept picture isn't on the canvas, so the first stroke replaces it instead of adding to
      // it.
      pad.on('beginStroke', () => this.keptPicture.set(undefined));
      pad.on('endStroke', () => this.zone.run(() => this.draw(pad.read())));
      this.pad = pad;
      await this.showDrawing();
    });
  }

  override writeValue(value: SignatureValue | null): void {
    const { initials, dataUrl, confirm_name, is_draw } = value ?? {};
    // Without `emitEvent: false`, `report` would send the written value back as if the user had
    // changed it.
    this.formGroup.reset({ initials: initials ?? '', dataUrl: dataUrl ?? null, confirm_name: confirm_name ?? '' }, { emitEvent: false });
    this.setMode(!!is_draw);
    this.view.markForCheck();
    void this.showDrawing();
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    // Silent as well: enabling or disabling a group otherwise emits `valueChanges`, which leads to
    // `report`.
    this.formGroup[isDisabled ? 'disable' : 'enable']({ emitEvent: false });
  }

  protected openTab(tab: unknown): void {
    this.setMode(tab === SignatureTab.Draw);
    // No field has changed, but the tab decides whether name or drawing counts, so the value is a
    // different one.
    this.report();
  }

  protected clear(): void {
    this.pad?.clear();
    this.keptPicture.set(undefined);
    this.draw(null);
  }

  private draw(drawing: string | null): void {
    // Touched comes first, so that after `clear` the null shows as a missing drawing.
    this.formGroup.controls.dataUrl.markAsTouched();
    this.formGroup.controls.dataUrl.setValue(drawing);
  }

  private setMode(isDraw: boolean): void {
    const name = this.formGroup.controls.confirm_name;
    this.isDraw.set(isDraw);
    name.setValidators(isDraw ? null : nameRules);
    // New validators take effect only when the control is checked again. That stays silent because
    // `writeValue` comes through here too.
    name.updateValueAndValidity({ emitEvent: false });
  }

  private report(): void {
    const { initials, dataUrl, confirm_name } = this.formGroup.getRawValue();
    this.onTouched();
    // The field of the closed tab is left out but stays in the group. With a drawing made and the
    // Type tab open, the value has `confirm_name` and no `dataUrl`; going back to Draw reports the
    // drawing again.
    this.onChange(this.isDraw() ? { initials, dataUrl, is_draw: true } : { initials, confirm_name, is_draw: false });
  }

  /** From here on, the signature is what the pad holds. */
  private async showDrawing(): Promise<void> {
    const { dataUrl } = this.formGroup.controls;
    const { pad } = this;
    const address = dataUrl.value;
    this.keptPicture.set(undefined);
    if (!address) return pad?.clear();
    try {
      // Undefined without a pad, in which case the call after loading does the work. False when a
      // stroke, a `clear` or a later picture came first, which must not be overwritten.
      if (!(await pad?.show(address))) return;
    } catch {
      return this.keptPicture.set(address);
    }
    // Nobody has changed anything: leaving the page needs no question.
    const control = this.injector.get(NgControl, null, { self: true, optional: true })?.control;
    // Has to be read before `setValue`, which goes through `report` to `onChange` and marks the
    // outer control as dirty.
    const isPristine = control?.pristine;
    this.zone.run(() => dataUrl.setValue(pad!.read()));
    if (isPristine) control?.markAsPristine();
  }
}
