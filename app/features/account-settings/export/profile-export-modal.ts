/** For `export` of `ProfileExportActionService`. */
export const profileExportModal = () => import('./profile-export-modal.component').then((file) => file.ProfileExportModalComponent);
