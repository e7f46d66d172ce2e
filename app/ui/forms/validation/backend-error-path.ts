/** The form field to which an error path of the server belongs: without a key, the path's last part. */
export class BackendErrorPath {
  constructor(
    readonly backendErrorPath: string,
    readonly formKey = backendErrorPath.slice(backendErrorPath.lastIndexOf('.') + 1),
  ) {}
}
