/*
 * Checks the list of linked accounts on its own, outside the menu, with the host's answers played.
 * It covers unlinking with its question, the requests this causes, and a list that can't be
 * fetched.
 */
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { MultiAccountListComponent } from './multi-account-list.component';
import type { LinkedAccount } from './multi-account.api';

const main: LinkedAccount = { id: 1, name: 'Ann Lee', email: 'ann@demo.test', meta: { is_main_account: true } };
/**
 * The markup in the name shows that the question prints it as plain text.
 */
const other: LinkedAccount = { id: 2, name: 'Lee <i>& Sons</i>', email: 'lee@demo.test', meta: { is_main_account: false } };

describe('linked accounts', () => {
  it('are asked for once, and anew after one was unlinked', async () => {
    // The played answer reads this variable at each request, so the list is shorter once the
    // deletion has replaced it.
    let accounts = [main, other];
    const unlink = () => (accounts = [main]);
    const screen = await openScreen(MultiAccountListComponent, {
      answers: { 'GET /auth/multi-accounts': () => accounts, 'DELETE /auth/multi-accounts/2': unlink },
    });
    expect(await screen.texts('li')).toHaveLength(2);
    // Two rows but one button: the main account can't be unlinked.
    expect(await screen.all(ButtonHarness.with({ name: 'Unlink account' }))).toHaveLength(1);

    await screen.click('Unlink account');
    // Declining first proves that the question can be asked again.
    await (await screen.get(ConfirmHarness)).decline();
    await screen.click('Unlink account');
    const question = await screen.get(ConfirmHarness);
    expect(await question.getText()).toContain('remove Lee <i>& Sons</i> account');
    await question.confirm();
    expect(await screen.texts('li')).toHaveLength(1);
    // One request from opening and one after the unlinking; the declined attempt adds none.
    expect(screen.sent('GET /auth/multi-accounts')).toHaveLength(2);
  });

  it('leave the menu as it is when they can not be told', async () => {
    const screen = await openScreen(MultiAccountListComponent, { answers: { 'GET /auth/multi-accounts': refusal(500) } });
    expect(await screen.texts('li')).toEqual([]);
  });
});
