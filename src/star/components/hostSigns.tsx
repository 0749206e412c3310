import { Image, StyleSheet, Text, View } from 'react-native';
import { type Category, getCategoryText } from '@/core/config/categories';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Chip } from '@/ui/Chip';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';

/** Dark enough for white text. */
export const PINK = '#D6336C';

/** A host's subject, in the member's language. */
export function subjectOf(
  { category }: Pick<User, 'category'>,
  subjects: readonly Category[],
): string | undefined {
  const subject = subjects.find((one) => one.category === category);
  return subject && getCategoryText(subject);
}

/** Shows whether a host can be called. */
export const StatusChip = ({ busy }: Pick<User, 'busy'>) => (
  <Chip text={busy ? Strings.busy : Strings.tabStar} colour={busy ? solid.blue : solid.green} />
);

/** A host's price for a minute, or their earnings. */
export function Price({ host, isFree }: { host: User; isFree?: boolean }) {
  const variant = useUser()?.premiumChatGridConfig?.price_variant;
  const { catnip, angelPricePerMin } = host;
  if (variant === 'catnip')
    return (
      <Sign name={Strings.profileCatnip} text={String(catnip ?? 0)}>
        <Image source={ImageAssets.img_icon_mint} tintColor={olGreen} style={styles.mint} />
      </Sign>
    );
  if (variant !== 'cans' || isFree) return null;
  return (
    <Sign text={Strings.formatString(Strings.premiumChatCell_cansPrice, angelPricePerMin ?? 0)}>
      <Icon name="icon_can" size={12} />
    </Sign>
  );
}

interface SignProps {
  /** The meaning of the icon. */
  name?: string;
  text: string;
  children: React.ReactNode;
}

/** A text or number on a picture, with an icon. */
export const Sign = ({ name, text, children }: SignProps) => (
  <View style={styles.sign}>
    {children}
    {name && <Spoken>{name}</Spoken>}
    <Text style={[textStyles.caption, styles.text]}>{text}</Text>
  </View>
);

const { olGreen, solid, space } = getTheme();
const styles = StyleSheet.create({
  sign: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { fontWeight: '600', color: 'white' },
  mint: { width: 12, height: 12 },
});
