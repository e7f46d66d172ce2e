/*
 * Checks the label that the status component renders when flags in meta change how a status reads.
 */
import { TestBed } from '@angular/core/testing';
import { TransactionStatus } from '../api/transaction-status';
import { TransactionStatusComponent } from './transaction-status.component';

it('shows an overdue part payment as overdue, and a void late fee as waived', () => {
  const fixture = TestBed.createComponent(TransactionStatusComponent);
  const shown = (status: TransactionStatus, meta: object) => {
    fixture.componentRef.setInput('status', status);
    fixture.componentRef.setInput('meta', meta);
    // Inputs set from outside reach the rendered text only after change detection, so this must
    // come before reading it.
    fixture.detectChanges();
    return (fixture.nativeElement as HTMLElement).textContent?.trim();
  };
  expect(shown(TransactionStatus.Partial, { is_overdue: true })).toBe('Overdue');
  expect(shown(TransactionStatus.Void, { is_latefee: true })).toBe('Waived');
  // Without flags, the status alone decides the label.
  expect(shown(TransactionStatus.Unpaid, {})).toBe('Open');
});
