/*
 * Draws one activity tile, which is a button as a whole. Its curtain, padlock and red dot start
 * hidden, and DailyActivityItemView has the picture and texts to fill.
 */
import { Button, Picture } from '@/engine';
import { DailyActivityItemView } from '@/modules/daily/DailyActivityItemView';
import { INK, Part, RedDot, Text, Title } from '@/theme';

/**
 * The curtain comes after the picture but before title and tips, so a dimmed tile can still be
 * read.
 */
export default (
  <node name="daily_item_ui" size={[296, 290]}>
    <DailyActivityItemView />
    <node name="picture" size="full">
      <Picture sizing="custom" />
    </node>
    <Part part="ui/kit/dim" name="mask" size={[286, 280]} opacity={170} active={false} />
    <node name="bg">
      <RedDot x={130} y={126} active={false} />
    </node>
    <Title name="title" size={34} y={-36} />
    <Text name="tips" size={21} color={INK.gold} outline={4} width={270} shrink y={-114} />
    <Part part="ui/kit/padlock" name="lock" size={[44, 52]} y={50} active={false} />
    <Button />
  </node>
);
