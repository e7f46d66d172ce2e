/**
 * String values for the look of an input and of its label.
 */
export enum PicklineInputStyle {
  Underline = 'underline',
  Box = 'box',
  Outline = 'outline',
}

export enum PicklineLabelStyle {
  Stacked = 'stacked',
  Inline = 'inline',
  Floating = 'floating',
}
