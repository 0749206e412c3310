/*
 * Renders a check row for each reason and marks the one whose code equals the parent's choice;
 * codes are also the keys, so they must differ.
 */
import { CheckRow } from '@/ui/CheckRow';

interface ReasonsProps {
  /** Each with its title and the service's code. */
  reasons: readonly (readonly [title: string, code: string])[];
  chosen?: string;
  choose: (code: string) => void;
}

export const Reasons = ({ reasons, chosen, choose }: ReasonsProps) =>
  reasons.map(([title, code]) => (
    <CheckRow key={code} title={title} isChosen={code === chosen} onPress={() => choose(code)} />
  ));
