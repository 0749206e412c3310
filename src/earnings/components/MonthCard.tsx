import type { ReactNode } from 'react';
import type { EarningsFigures } from '@/api/routes/earnings';
import { useUser } from '@/core/useUser';
import {
  bonusFigures,
  hostClassOf,
  PageIndex,
  type ReportIndex,
  reports,
  toldBy,
} from '../state/reports';
import { FigureCard } from './FigureCard';
import { Figures } from './Figures';

interface MonthCardProps {
  page: ReportIndex;
  /** Whether the month stands beside all others, or on its own page. */
  as: 'summary' | 'month';
  record?: EarningsFigures;
  /** The catnips after what the host's level adds. */
  withBonus?: EarningsFigures;
  children?: ReactNode;
}

/** One month of one kind of work, told as the member's contract has it. */
export function MonthCard({ page, as, record, withBonus, children }: MonthCardProps) {
  const hostClass = hostClassOf(useUser());
  const { hint, [as]: month } = reports[page];
  return (
    <FigureCard title={month.title} hint={hostClass === 'amateur' ? undefined : hint}>
      <Figures figures={toldBy(record, month.figures[hostClass])} />
      {page === PageIndex.Catnip && withBonus && (
        <Figures figures={toldBy(withBonus, bonusFigures[hostClass])} />
      )}
      {children}
    </FigureCard>
  );
}
