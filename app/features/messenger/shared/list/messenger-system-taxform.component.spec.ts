/*
 * Checks that the tax form row shows its title and that a click on its button hands the first
 * attached file, alone, to a stubbed download service.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { message } from '../../testing/conversation';
import { MessengerSystemTaxformComponent } from './messenger-system-taxform.component';

/**
 * Two files are needed: with one, downloading them all would pass as well.
 */
const files = ['Form.pdf', 'Other.pdf'].map((name, index) => ({ id: index, name, file_url: `http://api.test/${name}` }) as StoredFile);

it('downloads the form, and nothing else that came with it', async () => {
  const download = vi.fn();
  const screen = await openScreen(MessengerSystemTaxformComponent, {
    user: 'owner',
    inputs: { message: message(1, 1, '', { files }) },
    providers: [{ provide: FileDownloadService, useValue: { download } }],
  });
  expect(await screen.texts('h3')).toEqual(['1099 Tax form']);
  await screen.click('view');
  // One call with one argument, the first file.
  expect(download.mock.calls).toEqual([[files[0]]]);
});
