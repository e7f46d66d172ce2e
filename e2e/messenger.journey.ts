import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { journey } from './harness';

const textsOf = (page: Page) => page.locator('[data-test=message-text]').allInnerTexts();

journey(
  'messages reach both sides once, also after a lost connection, and nobody who has left',
  async ({ page, newTab, signInAs, api }) => {
    await signInAs('tenant');
    const [second, otherSide] = [await newTab(), await newTab()];
    for (const tab of [page, second]) {
      await tab.goto('/messages/chat?thread_id=1');
      await tab.locator('[data-test=message-text]').last().waitFor();
    }
    expect(await page.title()).toBe('Messaging - Keystead');
    await otherSide.goto('/dev/messages');
    const write = async (thread: number, who: string, text: string) => {
      const conversation = otherSide.locator(`li[data-thread="${thread}"]`);
      await conversation.locator('select').selectOption({ label: who });
      await conversation.locator('textarea').fill(text);
      await conversation.getByRole('button', { name: 'Send' }).click();
      await conversation.getByText(text).waitFor();
    };

    await page.locator('[data-test=message]').fill('Is the water back?');
    await page.keyboard.press('Enter');
    await page.getByText('Is the water back?').first().waitFor();
    await write(1, 'Marcus Reed', 'Since noon.');
    await api('DELETE', '/dev/sockets');
    await write(1, 'Marcus Reed', 'Is it warm, too?');
    for (const tab of [page, second]) {
      await expect.poll(async () => (await textsOf(tab)).slice(-3)).toEqual(['Is the water back?', 'Since noon.', 'Is it warm, too?']);
    }

    await write(11, 'Diego Moreno', 'The boiler is gone.');
    await page.goto('/messages/maintenance_requests?thread_id=11');
    await page.getByText('no longer a participant').waitFor();
    await expect.poll(() => textsOf(page)).toEqual(['The boiler runs again.']);
  },
);
