/*
 * Makes small bar buttons from three factories: for a picture, for a glyph and for a text. Each
 * factory takes the fixed look and the name of a callback prop, and returns a component that looks
 * this prop up when it renders. The table calls the factories once, while the module loads. Its
 * labels and texts are therefore read from `Strings` at that moment and stay as they are, so the
 * strings must be loaded before this module is imported.
 */
import { Image, type TextStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isIOS } from '@/platform/os';
import { Icon } from '../Icon';
import type { GlyphName } from '../IconSelection';
import { ImageAssets, type PictureName } from '../images';
import { BarButton, BarText } from './BarButton';

/** The function that the screen passes, by the name that the button uses. */
type Pressed<Action extends string> = { readonly [A in Action]?: () => void };

/**
 * Leaves `hello_sent` out, so that naming it in the table does not compile.
 */
type Picture = Exclude<PictureName, 'hello_sent'>;

/**
 * `Action` is inferred from the literal: `'openFaq'` gives a component with the one optional prop
 * `openFaq`. If the screen passes no such function, the button is still drawn, but with an
 * undefined `onPress`.
 */
const pictured =
  <Action extends string>(picture: Picture, action: Action, label: string, side = 24) =>
  (props: Pressed<Action>) => (
    <BarButton label={label} onPress={props[action]}>
      <Image source={ImageAssets[picture]} style={{ width: side, height: side }} />
    </BarButton>
  );

/**
 * The same for a glyph, where `size` goes to the icon: 24 by default, 28 for
 * `button.MessengerMoreButton`.
 */
const drawn =
  <Action extends string>(glyph: GlyphName, action: Action, label: string, size = 24) =>
  (props: Pressed<Action>) => (
    <BarButton label={label} onPress={props[action]}>
      <Icon name={glyph} size={size} />
    </BarButton>
  );

/**
 * An empty text gives no button at all. `button.StarEditBackButton` relies on this: outside iOS it
 * gets `''` and renders null. A text that is there serves as the label too.
 */
const written =
  <Action extends string>(text: string, action: Action, style: TextStyle) =>
  (props: Pressed<Action>) =>
    text ? (
      <BarButton label={text} onPress={props[action]}>
        <BarText style={style}>{text}</BarText>
      </BarButton>
    ) : null;

/**
 * This and the two styles below must stand above the table, which reads them while the module
 * loads: a `const` throws when it is read before its line has run.
 */
const { olBlue } = getTheme();
const large: TextStyle = { fontSize: 18 };
const bold: TextStyle = { fontSize: 16, fontWeight: 'bold' };

/** Buttons that only show something and call their screen. */
export const barButtons = {
  'button.FaqButton': pictured('icon_faq', 'openFaq', Strings.faq),
  'button.RuleDescriptionButton': drawn('icon_faq', 'onButtonClick', Strings.faq),
  'button.ListButton': drawn('icon_list', 'onButtonClick', Strings.latestToppedUpRecordsView_title),
  'button.ForumDetailShareButton': drawn('icon_more', 'share', Strings.setttingMoreTitle),
  'button.PartyCloseButton': written(Strings.cancel, 'back', large),
  'button.StarPersonalCloseButton': pictured('icon_close', 'back', Strings.likeTabs_close),
  'button.EditButton': pictured('icon_edit', 'edit', Strings.forumDetailView_edit),
  // On Android there is an arrow instead.
  'button.StarEditBackButton': written(isIOS ? Strings.cancel : '', 'back', large),
  'button.EarningButton': written(Strings.withdrawView_earningButton, 'callback', {
    ...bold,
    color: olBlue,
  }),
  'button.LocationResetButton': drawn(
    'icon_target',
    'reset',
    Strings.locationSettingView_userLocation,
  ),
  'button.CloseButton': pictured('icon_close', 'back', Strings.likeTabs_close),
  'button.DoneButton': written(isIOS ? Strings.done : Strings.save, 'done', large),
  'button.ConfirmButton': written(Strings.confirm, 'done', { fontSize: 16, color: olBlue }),
  // The glyph follows the reading direction; the picture with this name does not.
  'button.BackButton': drawn('icon_back', 'action', Strings.back ?? ''),
  'button.MessengerCallButton': pictured('icon_call', 'onPress', Strings.voiceCall),
  'button.MessengerVideoCallButton': drawn('icon_video', 'onPress', Strings.callingview_videoCall),
  'button.MessengerMoreButton': drawn('icon_more', 'onPress', Strings.setttingMoreTitle, 28),
  'button.MessengerGroupHomeButton': pictured(
    'icon_home',
    'onPress',
    Strings.roomHistoryListClanTitle,
    28,
  ),
  'button.CreateButton': drawn('icon_add', 'create', Strings.createNewVoicePost),
  'button.AvatarSettingViewCancelButton': written(Strings.cancel, 'cancel', bold),
  'button.AvatarSettingViewEditButton': written(Strings.avatarSettingView_edit, 'edit', bold),
};
