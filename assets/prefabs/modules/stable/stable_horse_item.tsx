/*
 * A row of the horse list with head, name and padlock, where a tap anywhere goes to onTap.
 */
import { Button } from '@/engine';
import { HorseHead } from '@/modules/stable/HorseHead';
import { StableHorseItem } from '@/modules/stable/StableHorseItem';
import { HeadFrame, ListRow, Part, Text } from '@/theme';

/**
 * _bgFrame holds the usual frame first and the selected one second. The padlock shares x = -76
 * with the head.
 */
export default (
  <ListRow name="stable_horse_item" size={[226, 72]}>
    <StableHorseItem _bgFrame={['ui/kit/listRow', 'ui/kit/listRowSelected']} />
    <HeadFrame name="head" size={60} x={-76}>
      <HorseHead />
    </HeadFrame>
    <Text name="name" size={22} align="left" width={130} shrink x={-36} />
    <Part part="ui/kit/padlock" name="lock" size={[24, 29]} x={-76} />
    <Button click="onTap" />
  </ListRow>
);
