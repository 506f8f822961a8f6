/*
 * Places the page number between two arrows near the bottom of the screen, each 74 from the middle
 * at x 640.
 */
import { onScreen } from '@/core/common/onScreen';
import { NewWorldPageView } from '@/modules/new_world/lands/NewWorldPageView';
import { ArrowButton, Title } from '@/theme';

export default (
  <node name="new_world_page_view" size="full">
    <NewWorldPageView />
    <ArrowButton left name="left" click="onLeft" {...onScreen(566, 688)} />
    <Title name="page" size={32} {...onScreen(640, 688)} />
    <ArrowButton name="right" click="onRight" {...onScreen(714, 688)} />
  </node>
);
