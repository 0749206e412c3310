/*
 * Lays the pictures out in a grid of absolutely placed cells that glide to their positions, with a
 * tile for adding one behind the last. Order and contents live in the draft: dragging, arrow keys
 * and spoken actions all end in its sortPictures, and the new order comes back through the
 * profile. While a picture is held, the page's scrolling is switched off so that the finger moves
 * the picture alone.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { Glide } from '@/platform/glide';
import { isRightToLeft } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import { useStillPage } from '@/platform/stillPage';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { ReviewNotice } from '@/ui/ReviewNotice';
import { textStyles } from '@/ui/textStyles';
import { COLUMNS, cellOf, moved } from '../state/order';
import { picturesOf } from '../state/pictures';
import { useDrag } from '../state/useDrag';
import type { ProfileDraft } from '../state/useProfileDraft';
import { AddTile } from './AddTile';
import { PictureTile } from './PictureTile';

interface PictureGridCellProps {
  draft: ProfileDraft;
  limit: number;
  setScrollEnabled: (isEnabled: boolean) => void;
  navigator: Navigator;
}

/** The member's pictures in their order, the profile picture first. */
export function PictureGridCell({
  draft,
  limit,
  setScrollEnabled,
  navigator,
}: PictureGridCellProps) {
  const pictures = picturesOf(draft.profile);
  // Starts with the window width and is corrected by onLayout. One gap is taken off because it
  // remains after the last column: with 3 columns, a gap of 16 and a width of 376, each cell is
  // 120 wide.
  const [width, setWidth] = useState(ww);
  // Each cell includes the gap before it and above it.
  const side = (width - space.l) / COLUMNS;
  const drag = useDrag({
    items: pictures,
    side,
    onSort: draft.sortPictures,
    // The page must get its scrolling back on release, so both changes of the hold are passed on,
    // not just the start.
    onHold: (isHeld) => setScrollEnabled(!isHeld),
  });
  const grid = useRef<View>(null);
  useStillPage(grid, drag.isHeld);

  const hasRoom = pictures.length < limit;
  // The add tile takes a cell of its own. With 3 columns, 6 pictures and room for more need ceil(7
  // / 3) = 3 rows; at a limit of 6 they need 2. The height must be set by hand because absolute
  // cells give their parent none.
  const rows = Math.ceil((pictures.length + Number(hasRoom)) / COLUMNS);
  // Cells are anchored at the start edge, which is the right one in right-to-left languages, so x
  // has to run the other way there.
  const cell = (x: number, y: number) => ({ translateX: isRightToLeft() ? -x : x, translateY: y });
  // Places count from zero, so the number of pictures is the first free place.
  const last = cellOf(pictures.length);

  function move(from: number, by: number) {
    const to = from + by;
    // Steps past either end are ignored. Among 5 pictures, place 3 plus a row of 3 would be 6, so
    // nothing moves.
    if (to >= 0 && to < pictures.length) draft.sortPictures(moved(pictures, from, to));
  }
  return (
    <View style={styles.pictures}>
      <View
        ref={grid}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height: rows * side }}
      >
        {pictures.map((picture, place) => {
          // A lifted picture follows the finger without animation and lies above its neighbours;
          // the others glide to the places they are given.
          const { isLifted, x, y } = drag.poseOf(picture);
          return (
            <Glide
              key={picture.id}
              to={{ ...cell(x, y), scale: isLifted ? 1.08 : 1 }}
              ms={isLifted ? 0 : motion.calm}
              style={[styles.cell, { width: side, height: side }, isLifted && styles.lifted]}
            >
              <PictureTile
                picture={picture}
                place={place}
                count={pictures.length}
                isLifted={isLifted}
                onLift={() => drag.lift(place)}
                onCarry={drag.carry}
                onDrop={drag.drop}
                onMove={(by) => move(place, by)}
                onDelete={() => draft.deletePicture(picture)}
                explain={async () => (await catalog()).imageReviewingDialog(navigator)}
              />
            </Glide>
          );
        })}
        {hasRoom && (
          <Glide
            to={cell(last.column * side, last.row * side)}
            ms={motion.calm}
            style={[styles.cell, { width: side, height: side }]}
          >
            <AddTile
              onPress={() => showAddPictureActionSheet(navigator, draft.addPicture)}
              style={styles.add}
            />
          </Glide>
        )}
      </View>
      <View style={styles.notes}>
        <Text style={textStyles.small}>{Strings.pictureForStars}</Text>
        <ReviewNotice />
      </View>
    </View>
  );
}

const { space, motion } = getTheme();
/**
 * The add tile's margins match the padding inside a picture's cell, so both line up in the grid.
 */
const styles = StyleSheet.create({
  pictures: { gap: space.l },
  cell: { position: 'absolute', top: 0, start: 0 },
  lifted: { zIndex: 1 },
  add: { flex: 1, marginTop: space.l, marginStart: space.l },
  notes: { gap: space.m, paddingHorizontal: space.l },
});
