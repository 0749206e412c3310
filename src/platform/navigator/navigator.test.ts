import { getLayers, navigatorOf, startSingleScreen } from './navigator';

it('leaves the buttons on the other side of the bar alone', () => {
  const leftButtons = [{ id: 'close' }];
  startSingleScreen({ screen: 'views.Main', navigatorButtons: { leftButtons } });
  const screen = () => getLayers().stacks[0]?.entries[0];
  const { id = 0 } = screen() ?? {};
  const rightButtons = [{ id: 'save' }];
  navigatorOf(id, id).setButtons({ rightButtons });
  expect(screen()?.options.navigatorButtons).toEqual({ leftButtons, rightButtons });
});
