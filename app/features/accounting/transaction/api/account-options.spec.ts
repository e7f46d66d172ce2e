/*
 * Checks how AccountOptionsService turns a select option into the account fields of the legacy
 * forms. A top account 11 fills account_id and leaves the sub id null, while 500 below 11 puts the
 * parent in account_id and itself in account_sub_id.
 */
import { TestBed } from '@angular/core/testing';
import { ApiService } from '@app/core/http/api.service';
import { UserService } from '@app/core/user/user.service';
import { AccountOptionsService } from './account-options.service';

it.each([
  [11, null, false, { account_id: 11, account_sub_id: null, can_be_hidden: false, is_public: true }],
  [500, 11, true, { account_id: 11, account_sub_id: 500, can_be_hidden: true }],
])('gives legacy forms account %s below %s', (key, parent_id, can_be_hidden, fields) => {
  // Empty objects are enough for injection, but a call to one of their methods would throw, so the
  // tested method has to work from its arguments.
  const providers = [ApiService, UserService].map((provide) => ({ provide, useValue: {} }));
  TestBed.configureTestingModule({ providers });
  const service = TestBed.inject(AccountOptionsService);
  expect(service.transformTransaction(key, { key, value: '', parent_id, meta: { can_be_hidden } })).toEqual(fields);
});
