/** The whole reply; the status is the caller's to judge. */
export interface Answer {
  status: number;
  body: string;
}

export interface RequestOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  headers?: Readonly<Record<string, string>>;
  body?: string;
  /** The timeout in seconds, which begins anew with each part of the reply. By default 60. */
  limit?: number;
  /** Nobody waits for it: on a slow connection others go first. */
  givesWay?: boolean;
}

/** A file of the device as a part of a form. */
export interface UploadedFile {
  /** The form field that holds the file. */
  field: string;
  uri: string;
  name: string;
  type: string;
}

export interface UploadProgress {
  /** Whether `total` is known. */
  lengthComputable: boolean;
  loaded: number;
  total: number;
}

export interface UploadOptions {
  file: UploadedFile;
  headers?: Readonly<Record<string, string>>;
  /** Text fields behind the file, in this order. */
  fields?: Readonly<Record<string, unknown>>;
  onProgress?: (progress: UploadProgress) => void;
}
