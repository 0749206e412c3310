import { Image, StyleSheet, Text, View } from 'react-native';
import type { User } from '@/models/User';
import { CellChips } from '@/star/CellChips';
import { Avatar } from '@/ui/Avatar';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Row } from '@/ui/Row';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { textStyles } from '@/ui/textStyles';

interface HostRowProps {
  host: User;
  onPress: () => void;
}

/** A host who is paid for calls. */
export function HostRow({ host, onPress }: HostRowProps) {
  const { name, online, hideBadge, vipBadgeLevel, interests = [] } = host;
  const liked = interests.flatMap(({ title }) => title || []).join(', ');
  return (
    <Row onPress={onPress} style={styles.row}>
      <Avatar size={FACE} source={faceOf(host)} online={online} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
            {name}
          </Text>
          <AgeChip user={host} />
          {!hideBadge && <VipLevelBadge vipBadgeLevel={vipBadgeLevel} />}
        </View>
        <Text numberOfLines={1} style={textStyles.small}>
          {[host.distanceDisplay(), liked].filter(Boolean).join(' · ')}
        </Text>
        <CellChips member={host} />
      </View>
      <Image source={ImageAssets.icon_fire} style={styles.sign} />
    </Row>
  );
}

const FACE = 56;
const HEIGHT = 84;
/** Keeps the place of such a row until it comes. */
export const HostRowSkeleton = () => <RowSkeleton face={FACE} height={HEIGHT} />;

const styles = StyleSheet.create({
  row: { minHeight: HEIGHT },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  sign: { width: 24, height: 24 },
});
