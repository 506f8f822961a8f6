/*
 * One applicant in the list of requests to join, with head, name, level, contribution, office and
 * location.
 */
import { Button } from '@/engine';
import { CropApplyItem } from '@/modules/crops/CropApplyItem';
import { HeadFrame, INK, ListRow, Note, Text } from '@/theme';

const SIZE = [612, 50] as const;

/**
 * The highlight comes first so that it lies behind the texts. The x values follow the headings of
 * the apply page, so move both together.
 */
export default (
  <ListRow name="crop_apply_item" size={SIZE}>
    <ListRow name="selected" kind="selected" size={SIZE} active={false} />
    <HeadFrame name="head" size={44} quality={2} x={-278} />
    <Text name="nameLb" align="left" width={122} shrink x={-246} />
    <Text name="lvLb" x={-86} />
    <Text name="contributionLb" color={INK.gold} x={-4} />
    <Text name="officeLb" width={112} shrink x={102} />
    <Note name="locationLb" width={120} shrink x={228} />
    <CropApplyItem />
    <Button click="onTap" pressScale={1} />
  </ListRow>
);
