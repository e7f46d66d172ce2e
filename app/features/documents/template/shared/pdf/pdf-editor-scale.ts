/**
 * Names the sizes in which PDF pages can be shown, with a translated label for each. Number('0.5')
 * gives pixels per point; `Fit` is no number and has to be handled before that.
 */
export enum PdfEditorScale {
  FiftyPercent = '0.5',
  SeventyFivePercent = '0.75',
  OneHundredPercent = '1',
  OneHundredFiftyPercent = '1.5',
  TwoHundredsPercent = '2',
  /** As wide as the window lets it be. */
  Fit = 'fit',
}

export const pdfEditorScaleI18n: Record<PdfEditorScale, string> = {
  [PdfEditorScale.FiftyPercent]: $localize`50%`,
  [PdfEditorScale.SeventyFivePercent]: $localize`75%`,
  [PdfEditorScale.OneHundredPercent]: $localize`100%`,
  [PdfEditorScale.OneHundredFiftyPercent]: $localize`150%`,
  [PdfEditorScale.TwoHundredsPercent]: $localize`200%`,
  [PdfEditorScale.Fit]: $localize`:Size of a page:Fit`,
};
