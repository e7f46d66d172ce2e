/** What the account menu needs of the sign-in. It arrives with the first use. */
export const loadMultiAccountService = () => import('../multi-account/multi-account.service').then((file) => file.MultiAccountService);

export const loadMultiAccountModal = () =>
  import('../multi-account/multi-account-modal.component').then((file) => file.MultiAccountModalComponent);
