/*
 * Sample page for the tab bar: it gives its template the sections, groups, buttons and links, a
 * list of three entries and a signal for a choice.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TabActionDirective, TabLinkDirective } from './tab-actions';
import { TabDirective, TabGroupDirective, TabsComponent } from './tabs.component';

@Component({
  selector: 'guideline-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabActionDirective, TabDirective, TabGroupDirective, TabLinkDirective, TabsComponent],
  templateUrl: './tabs.guideline.html',
  styles: `
    .view {
      padding: var(--space-4) 0;
    }
  `,
})
export default class TabsGuideline {
  protected readonly tabs = [
    { title: 'Tab 1', description: 'Content 1', link: '/guideline/form' },
    { title: 'Tab 2', description: 'Content 2', link: '/guideline/tabs' },
    { title: 'Tab 3', description: 'Content 3', link: '/guideline/colors' },
  ];
  /**
   * Typed unknown like the output tabChange, because the key of an entry can be any value.
   */
  protected readonly chosen = signal<unknown>('nothing yet');
}
