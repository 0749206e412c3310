/*
 * Loads the stickers and shows them as a grid with a tab for each pack. The last reply is kept for
 * the whole module, so a reopened panel can start from it while a new request runs. The packs are
 * derived from the stickers themselves, and a tap hands the sticker to the parent.
 */
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { Gift } from '@/models/Gift';
import { oneStop } from '@/platform/focus';
import { ImageAssets } from '@/ui/images';
import { Loaded } from '@/ui/Loaded';
import { TabBar } from '@/ui/TabBar';
import { Tappable } from '@/ui/Tappable';
import { stickerImage } from '../state/stickerImage';

const COLUMNS = 4;
const HEIGHT = 220;

/** The last reply, shown until the next one. */
let known: readonly Gift[] | undefined;

/**
 * The kept list is replaced only after a successful reply. A failed request leaves the earlier one
 * for the next opening.
 */
async function fetchStickers() {
  known = await ApiClient.sharedInstance().gifts({ multi_pack: true });
  return known;
}

/**
 * Stickers without a pack type are gathered in the 'emoji' pack.
 */
const packOf = ({ packType = 'emoji' }: Gift) => packType;

interface StickerPickerProps {
  onSend: (sticker: Gift) => void;
}

/** The service's stickers, one pack at a time. It stays open after a choice. */
export function StickerPicker({ onSend }: StickerPickerProps) {
  const reply = useReply(fetchStickers, known);
  return (
    <View style={styles.panel}>
      <Loaded reply={reply}>{(stickers) => <Packs stickers={stickers} onSend={onSend} />}</Loaded>
    </View>
  );
}

function Packs({ stickers, onSend }: StickerPickerProps & { stickers: readonly Gift[] }) {
  // A set keeps the order of first appearance, so the service's order of stickers also sets the
  // order of the tabs.
  const packs = [...new Set(stickers.map(packOf))];
  const [chosen, setChosen] = useState<string>();
  // Until a tab is chosen the first pack shows. With no stickers this is undefined and the grid is
  // empty.
  const pack = chosen ?? packs[0];

  // The key gives each pack a new list, which therefore starts at the top. The spoken label is cut
  // from the file name: "img_sticker_cat_hello.png" is read as "hello".
  return (
    <>
      <FlatList
        {...oneStop}
        key={pack}
        data={stickers.filter((sticker) => packOf(sticker) === pack)}
        numColumns={COLUMNS}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Tappable
            aria-label={item.name?.split('.', 1)[0]?.replace(/^img_sticker_[^_]+_/, '')}
            onPress={() => onSend(item)}
            style={styles.cell}
          >
            <Image source={stickerImage(item)} resizeMode="contain" style={styles.sticker} />
          </Tappable>
        )}
      />
      {packs.length > 1 && (
        <View style={styles.tabs}>
          <TabBar
            tabs={packs.map((_, place) => ({
              label: `${Strings.stickers} ${place + 1}`,
              picture:
                place === 0
                  ? ImageAssets.icon_tab_sticker_emoji_S
                  : ImageAssets.icon_tab_sticker_text_S,
            }))}
            page={packs.indexOf(pack ?? '')}
            onChange={(place) => setChosen(packs[place])}
          />
        </View>
      )}
    </>
  );
}

const { surface, space } = getTheme();
/**
 * A cell's share of a quarter keeps a last row of one or two stickers from stretching across the
 * panel.
 */
const styles = StyleSheet.create({
  panel: { height: HEIGHT + PaddingBottom },
  cell: { flex: 1 / COLUMNS, height: 76, alignItems: 'center', justifyContent: 'center' },
  sticker: { width: 60, height: 60 },
  tabs: {
    paddingBottom: PaddingBottom - space.s,
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
});
