/*
 * Shows the content of a tooltip in one of three ways: as a component, as a template, or else as
 * text. The least width applies to the last two only.
 */
import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Injector, TemplateRef, computed, inject, input } from '@angular/core';
import { type TooltipComponent, type TooltipContent, TooltipData } from './tooltip-content';

/** The open tooltip. */
@Component({
  selector: 'tooltip-panel',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'keystead', role: 'tooltip' },
  imports: [NgComponentOutlet, NgTemplateOutlet],
  template: `
    @if (component(); as shown) {
      <ng-container *ngComponentOutlet="shown.component; injector: shown.injector" />
    } @else {
      <div [style.min-width.px]="minWidth()">
        @if (template(); as shown) {
          <ng-container [ngTemplateOutlet]="shown" />
        } @else {
          {{ content() }}
        }
      </div>
    }
  `,
  styleUrl: './tooltip-panel.component.css',
})
export class TooltipPanelComponent {
  readonly content = input<TooltipContent>();
  readonly minWidth = input<number>();

  private readonly parent = inject(Injector);

  protected readonly template = computed(() => {
    const content = this.content();
    return content instanceof TemplateRef ? content : null;
  });

  /**
   * Computed, so the injector stays the same until the content changes; a new one would make the
   * outlet create the component again.
   */
  protected readonly component = computed(() => {
    const content = this.content();
    // Null, undefined, '' and 0 stop here too and are shown as text, so 0 still reads "0".
    if (!content || typeof content === 'string' || typeof content === 'number' || content instanceof TemplateRef) return null;
    // A bare component class is treated as an entry without data or providers.
    const { component, data, providers = [] }: TooltipComponent = typeof content === 'function' ? { component: content } : content;
    // Falls back on the panel's own injector. The caller's providers come last, so they win over
    // the data entry for the same token.
    const injector = Injector.create({
      parent: this.parent,
      providers: [{ provide: TooltipData, useValue: new TooltipData(data) }, ...providers],
    });
    return { component, injector };
  });
}
