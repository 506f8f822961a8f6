/*
 * Shows an arrow as a button whose click goes to onClick.
 */
import { Button } from '@/engine';
import { PathArrowItem } from '@/modules/new_world/PathArrowItem';
import { Part } from '@/theme';

export default (
  <Part part="ui/kit/arrow" name="path_arrow_item">
    <PathArrowItem />
    <Button click="onClick" />
  </Part>
);
