/*
 * Draws a host as a named row with badges, face, a line on distance and interests, and chips
 * below. The height is shared with the skeleton, so that rows do not jump when the hosts arrive.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { within } from '@/i18n/direction';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { CellChips } from '@/star/CellChips';
import { Avatar } from '@/ui/Avatar';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { NamedRow } from '@/ui/NamedRow';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';

interface HostRowProps {
  host: User;
  onPress: () => void;
}

/** A host who is paid for calls. */
export function HostRow({ host, onPress }: HostRowProps) {
  const { name, online, hideBadge, vipBadgeLevel, interests = [] } = host;
  // Leaves out interests without a title: titles 'Music', '' and 'Film' give "Music, Film". The
  // default above covers a host whose interests are undefined, and the result is then an empty
  // string, which the line below the name drops together with its separator.
  const liked = interests.flatMap(({ title }) => title || []).join(', ');
  return (
    <NamedRow
      name={name}
      badges={
        <>
          {online && <Spoken>{Strings.online}</Spoken>}
          <AgeChip user={host} />
          {!hideBadge && <VipLevelBadge vipBadgeLevel={vipBadgeLevel} />}
        </>
      }
      face={<Avatar size={FACE} source={faceOf(host)} online={online} />}
      trailing={<Image source={ImageAssets.icon_fire} style={styles.sign} />}
      onPress={onPress}
      style={styles.row}
    >
      <Text numberOfLines={1} style={textStyles.small}>
        {[within(liked, host.distanceDisplay()), liked].filter(Boolean).join(' · ')}
      </Text>
      <CellChips member={host} />
    </NamedRow>
  );
}

const FACE = 56;
/**
 * A minimum for the real row, which may grow with its content, but the exact height given to the
 * skeleton.
 */
const HEIGHT = 84;
/** Keeps the place of such a row until it comes. */
export const HostRowSkeleton = () => <RowSkeleton face={FACE} height={HEIGHT} />;

const styles = StyleSheet.create({
  row: { minHeight: HEIGHT },
  sign: { width: 24, height: 24 },
});
