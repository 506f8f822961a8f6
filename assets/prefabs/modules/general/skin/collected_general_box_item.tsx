/*
 * Puts the view component and an owned stamp, hidden at first, onto the shared general card.
 */
import { CollectedGeneralBoxItemView } from '@/modules/general/skin/CollectedGeneralBoxItemView';
import { GeneralCard, Stamp } from '@/theme';

export default (
  <GeneralCard name="collected_general_box_item">
    <CollectedGeneralBoxItemView />
    <Stamp name="owned" text="已拥有" scale={0.8} x={-8} y={-30} active={false} />
  </GeneralCard>
);
