/*
 * Shows the address of the picked place with a confirm button and, if there are recommended
 * places, a list that opens by a tap or a vertical drag. The panel holds just the open state. The
 * address and the busy state come from the parent, and choices go back to it through `onConfirm`
 * and `onPlace`.
 */
import { useState } from 'react';
import { PanResponder, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { AreaInfo } from '@/platform/geocoder/types';
import { Glide } from '@/platform/glide';
import { Status } from '@/platform/spoken';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { Grabber } from '@/ui/panel/headParts';
import type { NamedPlace } from '@/ui/places/NamedPlace';
import { detailOf, titleOf } from '@/ui/places/placeTexts';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { recommendedPlaces } from '../state/recommendedPlaces';

interface RecommandPanelProps {
  /** The address under the mark. */
  info?: AreaInfo;
  /** It is still the last place's. */
  isMoving: boolean;
  /**
   * Shown on the confirm button while the parent is saving.
   */
  isBusy: boolean;
  onConfirm: () => void;
  /**
   * Reports a tapped recommendation. The panel does not change `info` itself; that comes back from
   * the parent.
   */
  onPlace: (place: NamedPlace) => void;
}

/** Shorter movements are presses on the content. */
const DRAG = 12;

/** The panel below the map: the picked place, and popular ones. */
export function RecommandPanel({
  info,
  isMoving,
  isBusy,
  onConfirm,
  onPlace,
}: RecommandPanelProps) {
  const [isOpen, setOpen] = useState(false);
  // Created once, so a render in the middle of a drag does not swap the responder. The handlers
  // use `setOpen` alone, which stays the same between renders.
  const [finger] = useState(() =>
    PanResponder.create({
      // The movement must be longer than `DRAG` and more vertical than sideways. With dy 15 and dx
      // 10 the panel takes it, as 15 > 12; with dx 20 it does not, as 15 < 20.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(DRAG, Math.abs(dx)),
      // The direction decides, not the present state: a release 40 above the start gives dy -40
      // and opens, one below it closes.
      onPanResponderRelease: (_, { dy }) => setOpen(dy < 0),
    }),
  );
  const { bottom } = useSafeAreaInsets();
  // An empty list removes the grabber, the heading and the drag, leaving the address and the
  // button.
  const places = recommendedPlaces();

  // The bottom inset is added to the padding, so the content stays clear of the system's area
  // while the background reaches the edge. The arrow has no rotation when open and is turned by
  // 180 degrees when closed.
  return (
    <View
      {...(places.length ? finger.panHandlers : undefined)}
      style={[styles.panel, { paddingBottom: space.l + bottom }]}
    >
      {places.length > 0 && <Grabber />}
      <View style={styles.picked}>
        <Status
          words={info && [titleOf(info), detailOf(info)]}
          style={[styles.texts, isMoving && styles.leaving]}
        >
          <Text numberOfLines={1} style={textStyles.strong}>
            {info && titleOf(info)}
          </Text>
          <Text numberOfLines={2} style={textStyles.small}>
            {detailOf(info)}
          </Text>
        </Status>
        <Button text={Strings.confirm} busy={isBusy} onPress={onConfirm} />
      </View>
      {places.length > 0 && (
        <Tappable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.heading}>
          <Text style={textStyles.small}>{Strings.RecommandPanel_recommandLocation}</Text>
          <Glide to={{ rotate: isOpen ? 0 : 180 }} ms={motion.calm}>
            <Icon name="icon_down" size={16} color={text.quiet} />
          </Glide>
        </Tappable>
      )}
      {isOpen && (
        <ScrollView style={styles.list}>
          {places.map((place) => (
            <ListRow
              key={place.lat}
              title={titleOf(place.info)}
              detail={detailOf(place.info)}
              onPress={() => {
                // Closes the list first, so the map is no longer covered by it when the parent
                // moves there.
                setOpen(false);
                onPlace(place);
              }}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The component above uses these names too. That works because it first renders after the module
 * has run; code run at module level above this line could not read them.
 */
const { space, surface, radius, touch, text, motion } = getTheme();
/**
 * `list` does not grow, so a few places take just the height they need; beyond 280 the list
 * scrolls.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    paddingTop: space.l,
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.raised,
    userSelect: 'none',
  },
  picked: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingHorizontal: space.l,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  leaving: { opacity: 0.5 },
  heading: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.l,
  },
  list: { flexGrow: 0, maxHeight: 280 },
});
