/** What the API host says of a refused request. */
export interface ErrorAnswer {
  message?: string;
  errors?: Record<string, string[]>;
}

export class HttpErrorCheck {
  static isHttpErrorResponse(answer: { data?: unknown } | null | undefined): answer is { data: ErrorAnswer } {
    const { errors, message } = (answer?.data ?? {}) as Record<string, unknown>;
    return (typeof errors === 'object' && errors !== null && !Array.isArray(errors)) || typeof message === 'string';
  }
}
