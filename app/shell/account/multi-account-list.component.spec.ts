import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import type { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { MultiAccountListComponent } from './multi-account-list.component';
import type { LinkedAccount } from './multi-account.api';

const LIST = `${API}/auth/multi-accounts`;
const main: LinkedAccount = { id: 1, name: 'Ann Lee', meta: { is_main_account: true } };
const other: LinkedAccount = { id: 2, name: 'Lee <i>& Sons</i>', meta: { is_main_account: false } };

describe('linked accounts', () => {
  let api: HttpTestingController;
  beforeEach(() => (api = setUpCoreHttp({ id: 3 }).host));
  afterEach(() => api.verify());

  const open = () => {
    const fixture = TestBed.createComponent(MultiAccountListComponent);
    const rows = async () => {
      await fixture.whenStable();
      return [...fixture.nativeElement.querySelectorAll('li')] as HTMLElement[];
    };
    return { fixture, rows };
  };

  it('are asked for once, and anew after one was unlinked', async () => {
    const { fixture, rows } = open();
    api.expectOne(LIST).flush([main, other]);
    expect((await rows()).map((row) => !!row.querySelector('button'))).toEqual([false, true]);
    expect(await open().rows()).toHaveLength(2);

    const loader = TestbedHarnessEnvironment.documentRootLoader(fixture);
    const unlink = fixture.nativeElement.querySelector('button');
    unlink.click();
    await (await loader.getHarness(ConfirmHarness)).decline();
    unlink.click();
    const question = await loader.getHarness(ConfirmHarness);
    expect(await question.getText()).toContain('remove Lee <i>& Sons</i> account');
    void question.confirm();
    await vi.waitFor(() => api.expectOne({ method: 'DELETE', url: `${LIST}/2` }).flush({}));
    await vi.waitFor(() => api.expectOne(LIST).flush([main]));
    await vi.waitFor(async () => expect(await rows()).toHaveLength(1));
  });

  it('leave the menu as it is when they can not be told', async () => {
    const { rows } = open();
    api.expectOne(LIST).flush(null, { status: 500, statusText: 'Down' });
    expect(await rows()).toEqual([]);
  });
});
