import { User } from '@/models/User';
import { getLayers, startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import { openAuthor } from './openAuthor';
import { openTag } from './openTag';

const opened = () => getLayers().stacks[0]?.entries.map(({ options }) => options.title);

it('opens no profile and no list of a tag above itself, as its own posts would', () => {
  startSingleScreen({ screen: 'views.MainView' });
  const press = (id: unknown, name: string) =>
    openAuthor(Object.assign(new User(), { id, name }), topNavigator());
  press(7, 'Ada');
  press('7', 'Ada');
  press(8, 'Theo');
  press(7, 'Ada');
  openTag(topNavigator(), 'rain');
  openTag(topNavigator(), 'rain');
  openTag(topNavigator(), 'snow');
  expect(opened()?.slice(1)).toEqual(['Ada', 'Theo', 'Ada', '#rain', '#snow']);
});
