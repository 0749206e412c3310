import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import type { ContentType } from '../../state/contentTypes';
import { maskOf } from '../../state/masks';
import { StarList } from '../StarList';
import { UpgradeMask } from './UpgradeMask';

interface ListPageProps {
  contentType: ContentType;
  navigator: Navigator;
}

/** One list on a page of its own, or what stands before it. */
export function ListPage({ contentType, navigator }: ListPageProps) {
  useUser();
  if (maskOf(contentType) === 'list')
    return <UpgradeMask contentType={contentType} navigator={navigator} />;
  return <StarList contentType={contentType} navigator={navigator} />;
}
