/** The native element behind a choice. */
export enum ControlChoiceType {
  Radio = 'radio',
  Checkbox = 'checkbox',
}
