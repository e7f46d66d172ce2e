/*
 * Shows a short list of labels on the phone and turns the position of the pick back into the
 * caller's entry. Both public methods hand their labels to one private method, which prefers the
 * sheet of the plugin, then the older one of the shell, and answers with an index counted from 0.
 * An index that no entry has means that nothing was chosen, and then nothing happens.
 */
import type { MobileActionSheet } from '@app/core/mobile/mobile-bridge';
import type { PhoneShell } from './phone-shell';

/** A choice in the phone's own way. */
export class ActionSheetService implements MobileActionSheet {
  constructor(private readonly shell: Pick<PhoneShell, 'platform' | 'plugins' | 'actionSheet'>) {}

  async open(entries: Parameters<MobileActionSheet['open']>[0]): Promise<string | undefined> {
    const shown = entries.filter(({ displayed }) => displayed?.() !== false);
    // The index belongs to the filtered list: with the second of three entries hidden, 1 is the
    // third.
    return shown[await this.choose(shown.map(({ value }) => value))]?.key;
  }

  async create(entries: Parameters<MobileActionSheet['create']>[0]): Promise<void> {
    const labels = entries.map(({ text }) => text);
    const hasSheet = this.shell.plugins.ActionSheets || this.shell.actionSheet;
    if (hasSheet) entries[await this.choose(labels)]?.click();
    else if (this.shell.platform !== 'ios') chooseFromList(labels, (index) => entries[index]?.click());
  }

  /** The position of what was chosen; none has it after "Cancel". */
  private async choose(labels: string[]): Promise<number> {
    const plugin = this.shell.plugins.ActionSheets;
    if (plugin) return (await plugin.show({ actions: labels })).actionIndex;
    const number = await this.shell.actionSheet?.show({
      androidTheme: 'light',
      title: $localize`Select action`,
      buttonLabels: labels,
      addCancelButtonWithLabel: $localize`Cancel`,
      androidEnableCancelButton: true,
      position: [20, 40],
    });
    // The older sheet counts from 1, with "Cancel" after the labels: of two labels, 2 becomes
    // index 1, while 3 becomes 2, which no entry has. A missing sheet gives -1.
    return (number ?? 0) - 1;
  }
}

const LIST_ID = 'context-menu-select';

/** The system opens a picker for any list control, even one that nobody sees. */
function chooseFromList(labels: string[], choose: (index: number) => void): void {
  document.getElementById(LIST_ID)?.remove();
  const list = document.createElement('select');
  list.id = LIST_ID;
  list.style.cssText = 'position: fixed; top: 0; left: 0; width: 0; height: 0; opacity: 0';
  list.append(...labels.map((label, index) => new Option(label, `${index}`)));
  // With nothing selected at first, picking the first label is a change as well.
  list.selectedIndex = -1;
  list.onchange = () => choose(Number(list.value));
  document.body.append(list);
  setTimeout(() => list.dispatchEvent(new MouseEvent('mousedown')));
}
