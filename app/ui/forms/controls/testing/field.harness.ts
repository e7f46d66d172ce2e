/*
 * The common ground of the test harnesses for fields: it finds the parts of a field by their CSS
 * classes and reads its state from them. `fieldPredicate` builds on `name()` and `label()` to let
 * a test pick one field among several.
 */
import { type BaseHarnessFilters, ComponentHarness, type ComponentHarnessConstructor, HarnessPredicate } from '@angular/cdk/testing';

export interface FieldFilters extends BaseHarnessFilters {
  /** Of the field, else the name under which the template binds it to its form. */
  name?: string;
  label?: string;
}

/** What tests can ask of every field of the kit. */
export abstract class FieldHarness extends ComponentHarness {
  /**
   * A locator searches anew at each call, and fails if nothing matches.
   */
  protected readonly field = this.locatorFor('.pkl-input');
  private readonly frame = this.locatorFor('.pkl-field');

  /**
   * Falls back for a missing attribute, not for an empty one.
   */
  async name(): Promise<string | null> {
    return (await (await this.field()).getAttribute('name')) ?? (await this.host()).getAttribute('formControlName');
  }

  /**
   * Undefined, rather than an error, for a field without a label.
   */
  async label(): Promise<string | undefined> {
    return (await this.locatorForOptional('.pkl-label')())?.text();
  }

  async value(): Promise<string> {
    return (await this.field()).getProperty('value');
  }

  async errorText(): Promise<string | undefined> {
    return (await this.locatorForOptional('.pkl-error')())?.text();
  }

  async isDisabled(): Promise<boolean> {
    return (await this.frame()).hasClass('disabled');
  }

  async isRequired(): Promise<boolean> {
    return (await this.frame()).hasClass('required');
  }
}

/**
 * A filter that is left undefined is skipped, so `{}` matches every field of the type.
 */
export const fieldPredicate = <Harness extends FieldHarness>(
  type: ComponentHarnessConstructor<Harness>,
  filters: FieldFilters,
): HarnessPredicate<Harness> =>
  new HarnessPredicate(type, filters)
    .addOption('name', filters.name, async (harness, name) => (await harness.name()) === name)
    .addOption('label', filters.label, async (harness, label) => (await harness.label()) === label);
