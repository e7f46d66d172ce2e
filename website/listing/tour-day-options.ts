/** The parts of a day are those of the chosen day. */
export class TourDayOptions {
  static init(): void {
    const days = document.getElementById('nextDayOptions') as HTMLSelectElement | null;
    days?.addEventListener('change', () => {
      for (const part of document.querySelectorAll<HTMLInputElement>('#nextDayPartOfDaysOptions input')) {
        part.value = `${days.value}T${part.value.split('T')[1]}`;
      }
    });
  }
}
