import { Injector, inject, runInInjectionContext, signal } from '@angular/core';
import { of } from 'rxjs';
import type { Wizard } from '../../wizard/wizard';
import { type Outcome, type Place, RecordPage, type RecordOptions } from '../record/record-page';

export interface WizardPageOptions<Data, Answer> extends RecordOptions<Data> {
  /**
   * With what is loaded: its steps say by `isCompleted` what an earlier visit has done, and the wizard goes on from there. Called once: what
   * is read again later changes nothing that the user has entered.
   */
  begin(data: Data): Wizard<Answer>;
  /** Where to from an address at which there is nothing. */
  list?: Place;
}

/**
 * A wizard that needs something first, such as the draft of an earlier visit. `ks-wizard-layout` takes it as it takes a `Wizard`, and shows
 * that it is loading, or could not be loaded. For a component's field:
 *
 *     protected readonly page = new WizardPage({ load: (id) => this.leaseApi.getItem(id), begin: (lease) => new Wizard({ … }) });
 *
 * `load` is that of a `RecordPage`, with `param: null` where the address names nothing. A load that leads to another page gives nothing.
 */
export class WizardPage<Data, Answer = unknown> extends RecordPage<Data> {
  readonly wizard = signal<Wizard<Answer> | undefined>(undefined);
  readonly list?: Place;
  private readonly injector = inject(Injector);

  constructor(private readonly options: WizardPageOptions<Data, Answer>) {
    const { list, load, param } = options;
    // What no address names is needed to begin, and not read again under what the user enters.
    super({ ...options, load: (id) => (param === null && this.wizard() ? of(this.record()) : load(id)) });
    this.list = list;
  }

  /** From the first step, with what is there now. */
  beginAgain(): void {
    this.wizard.set(undefined);
    this.reload();
  }

  protected override show(outcome: Outcome): void {
    super.show(outcome);
    if (outcome.item === undefined || this.wizard()) return;
    this.wizard.set(runInInjectionContext(this.injector, () => this.options.begin(outcome.item as Data)));
  }
}
