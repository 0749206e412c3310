import { ww } from '@/core/Theme';
import { CutText } from '@/platform/cutText';
import { NAME } from '../state/nameMark';
import { liveFont } from './LiveFont';

interface NameInLineProps {
  name: string;
  /** By default that of the text around it. */
  color?: string;
  onPress?: () => void;
}

/** Long names are cut, to leave room for the words beside them. */
export const NameInLine = ({ name, color, onPress }: NameInLineProps) => (
  <CutText
    maxWidth={ww - 240}
    onPress={onPress}
    style={{ ...liveFont().messageText, fontWeight: '600', ...(color && { color }) }}
  >
    {name}
  </CutText>
);

/** A text with somebody's name in it. */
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
