/*
 * Checks the promises that samples make in spite of their random fields. Where a field is drawn,
 * the tests look at ranges, patterns or single properties; exact equality is kept for values that
 * are given or fixed. Most cases build a sample, bring it into a named state and look at the
 * result.
 */
import { ActionRule } from '@app/features/payments/api/action-rule';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { ImageSize } from '../../services/media/image-size';
import { ActionRuleSample } from './action-rule-sample';
import { FakeFileSample, ImageFileSample } from './fake-file-sample';
import { PaginationSample } from './pagination-sample';
import { VerificationSample } from './verification-sample';

it('keeps the figures of a page in step with those that are given', () => {
  const given = { current_page: 3, per_page: 4, count: 4, total: 20, total_pages: 5 };
  // Spread into a plain object first. Equality then also shows that the sample adds no fields of
  // its own.
  expect({ ...new PaginationSample(given) }).toEqual(given);

  const { total, per_page, total_pages } = new PaginationSample({ total_pages: 3 });
  // The total must need exactly three pages: with 10 to a page, 21 to 30 pass, while 20 would fit
  // on two.
  expect(total).toBeGreaterThan((total_pages - 1) * per_page);
  expect(total).toBeLessThanOrEqual(total_pages * per_page);
  expect({ ...new PaginationSample(given).setAsEmpty() }).toEqual({ ...given, current_page: 1, total_pages: 1, total: 0 });
});

it('never hides an action that is only refused', () => {
  // Refused and hidden are separate answers: the same codes are forbidden with allowed set to
  // false, and hidden only after setAsHidden.
  const codes = ['unpaid', 'signed'];
  expect(ActionRule.isForbidden(new ActionRuleSample(codes, { allowed: false }))).toBe(true);
  expect(ActionRule.isHidden(new ActionRuleSample(codes).setAsHidden())).toBe(true);
  expect(new ActionRuleSample([], { allowed: false }).code).toBeUndefined();
});

it('gives a file the name, the ending and the sizes of its kind', () => {
  // The kind decides the name although another ext is given, because the name is put together
  // before the values are laid over again.
  const file = new FakeFileSample({ ext: 'jpg' }, 'file');
  // The ending is drawn from ExportFileType, so a member added there has to be added here, or this
  // fails on some runs only.
  expect(file.name).toMatch(/^fake\.(pdf|xlsx)$/);
  expect(file.sizes).toEqual([]);
  expect(new FakeFileSample({ name: 'Lease.pdf' }, 'file').name).toBe('Lease.pdf');

  const size = { url: '/roof.jpg', width: 40, height: 30 };
  expect(new ImageFileSample().setFullSize(size).transformToMediaView()).toMatchObject({ src: '/roof.jpg', width: 40, height: 30 });
  expect(new ImageFileSample().sizes[ImageSize.Preview]?.url).toBeTruthy();
});

it('declines a verification without calling it declined', () => {
  // is_overridden is drawn at random, so the setter has to clear it for this to hold on every run.
  expect(new VerificationSample().setAsDeclined()).toMatchObject({ status: VerificationStatus.Unverified, is_overridden: false });
  expect(new VerificationSample().setAsVerified()).toMatchObject({ verified_at: expect.any(String), verified_until: expect.any(String) });
});
