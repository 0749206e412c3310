export interface School {
  school_name: string;
  /** Stands in the school's e-mail addresses. */
  school_domain: string;
  /** The part of the country. */
  locate?: string;
}
