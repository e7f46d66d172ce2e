import { leaveUnreadableAddress } from './unreadable-address';

afterEach(() => history.replaceState(null, '', '/'));

it.each([
  ['/caf%C3%A9?q=50%#top', '/caf%C3%A9?q=50%#top'],
  ['/sale-50%', '/'],
  ['/leads#50%', '/'],
])('opens %s at %s', (opened, address) => {
  history.replaceState(null, '', opened);
  leaveUnreadableAddress();
  expect(location.href).toBe(location.origin + address);
});
