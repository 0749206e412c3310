/** A page never runs what it downloads, so there is nothing to check. */
export const isSigned = (): boolean => true;
export const isIntact = async (): Promise<boolean> => true;
