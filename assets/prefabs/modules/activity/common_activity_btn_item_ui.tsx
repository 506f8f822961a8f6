/*
 * The tag for one activity in the list, which calls `onChoose` when clicked and keeps its size
 * while pressed.
 */
import { Button } from '@/engine';
import { CommonActivityBtnItemView } from '@/modules/activity/CommonActivityBtnItemView';
import { EntryTag } from '@/theme';

export default (
  <EntryTag name="common_activity_btn_item_ui">
    <CommonActivityBtnItemView />
    <Button click="onChoose" pressScale={1} />
  </EntryTag>
);
