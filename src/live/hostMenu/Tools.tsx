/*
 * Shows the tools that fit the member's role and the room's present state. The component gathers
 * that state into plain flags, from which toolsFor decides which tools appear and which of them
 * are off. For each tool named there, actionsIn supplies the icon, the text and the action.
 * Pressing a row closes the menu and then runs the action.
 */
import { sameId } from '@/core/sameId';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { abilities } from '@/platform/calling';
import { Icon } from '@/ui/Icon';
import { SheetRow, SheetRows } from '@/ui/panel/SheetRow';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { actionsIn } from './state/actions';
import { toolsFor } from './state/toolsFor';

declare module '../panels/createPanels' {
  interface RoomPanels {
    tools: Record<never, never>;
  }
}

/** The room's menu for hosts and administrators. */
export default function Tools({ close }: PanelProps) {
  const room = useRoom();
  const me = useUser();
  const { roomHistoryId, copyLink } = room.about.use();
  const senders = room.video.usePart((video) => video.senders);
  const isOnPK = room.pk.usePart(({ contest }) => contest !== undefined);
  const actions = actionsIn(room);
  // Without a user, the flags read from its fields become false. The room counts as open with any
  // history id but undefined.
  const tools = toolsFor({
    isHost: room.isHost,
    isAdmin: Boolean(me?.isAdmin),
    isAmateur: Boolean(me?.isAmateurUser),
    isOpen: roomHistoryId !== undefined,
    isOnVideo: senders.some((id) => sameId(id, me?.id)),
    hearsSelf: abilities.hearsSelf,
    hasFaceFilter: abilities.filtersFaces && Boolean(me?.getIsEnabledFaceFilter()),
    hasVideo: senders.length > 0,
    mayCompete: Boolean(me?.streamRoomPkConfig?.enabled),
    isOnPK,
    mayOpenSeats: Boolean(me?.liveOnMicConfig?.enable_to_host),
    maySendPictures: Boolean(me?.enableLivestreamUploadPic),
    hasLink: Boolean(copyLink),
  });
  return (
    <PanelSheet title={Strings.StartStreamingSettingView_title} close={close}>
      <SheetRows>
        {tools.map(({ tool, isOff }) => {
          // The tool's name is the key that joins both lists, so a new tool needs an entry in the
          // actions as well, or this line throws.
          const { icon, text, run } = actions[tool];
          const press = () => {
            close();
            run();
          };
          return (
            <SheetRow
              key={tool}
              text={text}
              leading={<Icon name={icon} color={isOff ? faint : normal} />}
              disabled={isOff}
              onPress={press}
            />
          );
        })}
      </SheetRows>
    </PanelSheet>
  );
}

/**
 * Read below the component, which needs these colours only when it renders.
 */
const { faint, normal } = getTheme().text;
