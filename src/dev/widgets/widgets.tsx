import { TopTabs, WindowGround } from '@/theme';
import controls from './controls';
import screens from './screens';
import { WidgetPages } from './WidgetPages';

/** Every widget of the client at work, to be tapped. */
export default (
  <node name="widgets" size="full">
    <WidgetPages pages={['screens', 'controls']} />
    <WindowGround />
    {screens}
    {controls}
    <TopTabs texts={['窗口', '控件']} x={-459} y={256} check="onPage" />
  </node>
);
