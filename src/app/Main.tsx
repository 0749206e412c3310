/*
 * Shows the launch picture and takes no props.
 */
import { LaunchView } from './LaunchView';

export default function Main() {
  return <LaunchView />;
}
