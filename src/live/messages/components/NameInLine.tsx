import { ww } from '@/core/Theme';
import { CutText } from '@/platform/cutText';
import { NAME } from '../state/nameMark';
import { liveFont } from './LiveFont';

interface NameInLineProps {
  name: string;
  /** Otherwise that of the text around it. */
  color?: string;
  onPress?: () => void;
}

/** However long it is, a name leaves room for what is said beside it. */
export const NameInLine = ({ name, color, onPress }: NameInLineProps) => (
  <CutText
    maxWidth={ww - 240}
    onPress={onPress}
    style={{ ...liveFont().messageText, fontWeight: '600', ...(color && { color }) }}
  >
    {name}
  </CutText>
);

/** A text that names somebody. */
export function Naming({ text, name }: { text: string; name: string }) {
  const [before, after] = text.split(NAME);
  return (
    <>
      {before}
      {after !== undefined && <NameInLine name={name} />}
      {after}
    </>
  );
}
