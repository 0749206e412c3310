/** What reports about purchases read of a store's product. */
export interface ReportedProduct {
  readonly id: string;
  getPrice(): number;
  /** The currency's code; empty when the store names none. */
  getCurrency(): string;
}
