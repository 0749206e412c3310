import { getLayers, startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import { openTag } from './openTag';

it('opens no list of a tag above itself, as its own posts would', () => {
  startSingleScreen({ screen: 'views.MainView' });
  for (const tag of ['rain', 'rain', 'snow']) openTag(topNavigator(), tag);
  const opened = getLayers().stacks[0]?.entries.map(({ options }) => options.title);
  expect(opened?.slice(1)).toEqual(['#rain', '#snow']);
});
