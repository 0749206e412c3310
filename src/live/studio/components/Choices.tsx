/*
 * Lists rows that each open a page for one of the stream's settings. The pages get the current
 * value and a callback, and the callback writes to the studio, from which the rows then take their
 * new values. Nothing is handed back when a page closes.
 */
import { getCategoryText, getRadioCategory } from '@/core/config/categories';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import type { Studio } from '../state/createStudio';

interface ChoicesProps {
  studio: Studio;
  navigator: Navigator;
}

/** Settings with pages of their own. */
export function Choices({ studio, navigator }: ChoicesProps) {
  const { category, campaign, campaigns } = studio.use();
  const categories = getRadioCategory();
  // Undefined as long as no category is chosen, or if the list does not have it; the row's value
  // is then empty.
  const chosen = categories.find((one) => one.category === category);

  // The page gets the campaigns as they are at the press.
  const openCampaigns = () =>
    navigator.push({
      screen: 'views.LiveCampaignSettingView',
      title: Strings.startStreamingSettingView_chooseCamapign,
      passProps: {
        items: campaigns,
        radioCampaign: campaign,
        // Called at each choice on the page, so the studio is up to date before the host returns.
        setRadioCampaign: (next) => studio.change({ campaign: next }),
      },
    });
  const openCategories = () =>
    navigator.push({
      screen: 'views.LiveCategorySettingView',
      title: Strings.StartStreamingSettingView_chooseCategory,
      passProps: {
        items: categories,
        selectedCatgory: category,
        setSelectedCatgory: (next) => studio.change({ category: next }),
      },
    });
  // Passes no current sticker to the page, and the row's value is a fixed text, so it does not
  // change with the choice.
  const openDecorations = () =>
    navigator.push({
      screen: 'views.UserDecorate',
      title: Strings.userDecorate_myDecoration,
      passProps: { setSelectedSticker: (sticker) => studio.change({ sticker }) },
    });

  return (
    <Group>
      <ListRow
        title={Strings.StartStreamingSettingView_chooseCategory}
        value={(chosen && getCategoryText(chosen)) ?? ''}
        onPress={openCategories}
      />
      <ListRow
        title={Strings.userDecorate_myDecoration}
        value={Strings.userDecorate_setMyDecoration}
        onPress={openDecorations}
      />
      {/* Last, since events load later and would move other rows. */}
      {campaign && (
        <ListRow
          title={Strings.startStreamingSettingView_chooseCamapign}
          value={campaign.name ?? ''}
          onPress={openCampaigns}
        />
      )}
    </Group>
  );
}
