import type { HttpRequest } from '@angular/common/http';
import type { AuthData, User } from '@app/core/user/user';
import { testApi } from '../../../local-api/testing/test-api';
import { refusal } from './played-host';

export { sampleProduct } from '../../../local-api/testing/sample-product';

export interface LocalHost {
  readonly user: User;
  /** What comes with the user. */
  readonly authData: AuthData;
  readonly answer: (request: HttpRequest<unknown>) => Promise<unknown>;
}

/**
 * The local API with the named features and their seeds, asked by the account `<name>@demo.test`, of which `changes` may
 * change any field first, and with `parts` of the test's own. Unlike played answers, it tells whether a screen asks for all that it shows, and what this user may see.
 */
export async function localHost(
  features: string[],
  name: string,
  changes: Partial<User> = {},
  parts: Parameters<typeof testApi>[1] = [],
): Promise<LocalHost> {
  const browser = (await testApi(features, parts))();
  await browser.patch('/dev/accounts', { email: `${name}@demo.test`, ...changes });
  await browser.signIn(name);
  const { user, auth_data: authData } = (await browser.get('/auth/user')).body;
  const answer = async (request: HttpRequest<unknown>) => {
    const { pathname, search } = new URL(request.urlWithParams);
    const { status, body } = await browser.ask(request.method, pathname + search, request.serializeBody() ?? undefined);
    return status < 400 ? body : refusal(status, body);
  };
  return { user, authData, answer };
}
