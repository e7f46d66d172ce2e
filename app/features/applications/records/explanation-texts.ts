/**
 * Holds the wording for the extra explanations that can be added to income and residence history.
 * The union names the two explanation fields and keys the table, so a new field does not compile
 * until it has a full set of texts. Each set covers the dialog titles, the input, the messages
 * after a change and the delete confirmation.
 */
export type Explained = 'employments_explain' | 'residences_explain';

interface ExplanationTexts {
  addTitle: string;
  editTitle: string;
  label: string;
  placeholder: string;
  added: string;
  updated: string;
  deleted: string;
  deleteTitle: string;
  deleteQuestion: string;
  /**
   * Kept out of $localize, so the value stays the same in whatever language the page is shown.
   */
  test: string;
}

/**
 * The income texts sit under employments_explain, not under a key named after incomes; the incomes
 * action service uses that same field name. The templates are evaluated once, when the module
 * loads, so translations loaded at run time must be in place before then.
 */
export const explanationTexts: Readonly<Record<Explained, ExplanationTexts>> = {
  employments_explain: {
    addTitle: $localize`Add additional income history information`,
    editTitle: $localize`Edit additional income history information`,
    label: $localize`Additional income history information`,
    placeholder: $localize`Add some extra details about income history here`,
    added: $localize`Additional income history record has been added`,
    updated: $localize`Additional income history record has been updated`,
    deleted: $localize`Additional income history record has been deleted`,
    deleteTitle: $localize`You’re about to delete additional income history record`,
    deleteQuestion: $localize`Are you sure you want to delete additional income history record?`,
    test: 'add-additional-income-history-information',
  },
  residences_explain: {
    addTitle: $localize`Add additional residence history information`,
    editTitle: $localize`Edit additional residence history information`,
    label: $localize`Additional residence history information`,
    placeholder: $localize`Add some extra details about residence history here`,
    added: $localize`Additional residential history record has been added`,
    updated: $localize`Additional residential history record has been updated`,
    deleted: $localize`Additional residential history record has been deleted`,
    deleteTitle: $localize`You’re about to delete additional residential history record`,
    deleteQuestion: $localize`Are you sure you want to delete additional residential history record?`,
    test: 'residences-explain',
  },
};
