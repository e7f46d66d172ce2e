/**
 * Turns a click on the filters button into a document event that asks for the filters to be shown.
 */
export class RentalSearchFiltersButton {
  static init(): void {
    document.getElementById('rental-search-filters-button')?.addEventListener('click', () => {
      document.dispatchEvent(new CustomEvent('onToggleFilterEvent', { detail: { show: true } }));
    });
  }
}
