/*
 * One corps member in a list: position, name, level, contribution, rank, location and online
 * state. The member page and the battle sign-up page both use it.
 */
import { Button } from '@/engine';
import { CropInfoItem } from '@/modules/crops/CropInfoItem';
import { HeadFrame, INK, ListRow, Note, Text } from '@/theme';

const SIZE = [612, 54] as const;

/**
 * The online and offline labels share x 256 and both start active, so they have to be switched
 * against each other. Moving a label here also means moving the headings in both pages.
 */
export default (
  <ListRow name="crop_member_item" size={SIZE}>
    <ListRow name="selected" kind="selected" size={SIZE} active={false} />
    <HeadFrame name="positionIcon" size={47} x={-276} />
    <Text name="positionLb" size={19} align="left" width={62} shrink x={-246} />
    <Text name="nameLb" width={118} shrink x={-122} />
    <Text name="lvLb" x={-44} />
    <Text name="contributionLb" color={INK.gold} x={30} />
    <Text name="contributionRankLb" x={102} />
    <Note name="locationLb" width={78} shrink x={170} />
    <Text name="onlineNode" text="#70077#" color={INK.gain} size={19} x={256} />
    <Text name="offlineLb" color={INK.dim} size={19} width={88} shrink x={256} />
    <CropInfoItem />
    <Button click="onTap" pressScale={1} />
  </ListRow>
);
