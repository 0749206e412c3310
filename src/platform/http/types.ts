/** The whole reply; the caller judges the status. */
export interface Answer {
  status: number;
  body: string;
}

export interface RequestOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  headers?: Readonly<Record<string, string>>;
  body?: string;
  /** The timeout in seconds, which restarts with each part of the reply. The default is 60. */
  limit?: number;
  /** Nobody waits for it: on a slow connection others are sent first. */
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
  /** Text fields after the file, in this order. */
  fields?: Readonly<Record<string, unknown>>;
  onProgress?: (progress: UploadProgress) => void;
}
