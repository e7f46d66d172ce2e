import { ExportProgress } from './export-progress';

const block = document.createElement('div');
const shown = () => [block.dataset['percent'], block.querySelector<HTMLElement>('.bar')!.style.width, block.textContent];

beforeEach(() => {
  vi.useFakeTimers();
  block.innerHTML = '<div class="bar"></div><div class="label"></div>';
});
afterEach(() => vi.useRealTimers());

it('moves by itself up to 21 %', () => {
  new ExportProgress(block);
  vi.advanceTimersByTime(500);
  expect(shown()).toEqual(['01', '1%', '1%']);
  vi.advanceTimersByTime(60_000);
  expect(shown()).toEqual(['21', '21%', '21%']);
});

it('follows the host alone from its first word on, back as well', () => {
  const progress = new ExportProgress(block);
  vi.advanceTimersByTime(5_000);
  progress.show(5);
  vi.advanceTimersByTime(60_000);
  expect(shown()).toEqual(['05', '5%', '5%']);
  progress.show(100);
  expect(shown()).toEqual(['100', '100%', '100%']);
});
