/*
 * Lays out the rewards dialog, with a portrait of the demon on the left and two lists of rewards
 * on the right. The tabs call onTab to switch between the lists, whose rows come from the two
 * prefabs given to the view. Below the portrait stand the player's damage and its percentage.
 */
import { Mask } from '@/engine';
import { DemonFigure } from '@/modules/world_boss/DemonFigure';
import { WorldBossOfferRewardView } from '@/modules/world_boss/WorldBossOfferRewardView';
import {
  DialogFrame,
  Dim,
  INK,
  Note,
  Part,
  ScrollArea,
  SpeechBubble,
  Text,
  TopTabs,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import achievement from './world_boss_achieve_row_ui';
import rank from './world_boss_rank_row_ui';

/**
 * Shared by the portrait and its frame, which is 16 larger in both directions and so overlaps the
 * cut edge by 8 on each side.
 */
const PORTRAIT = { x: -372, y: 18 };
/**
 * Both lists use the same place and size, so switching tabs moves nothing, but only one may be
 * visible at a time.
 */
const LIST = { size: [740, 452], x: 162, y: -28, spacing: 10, margin: 16 } as const;

/**
 * The mask cuts the landscape, the demon and the dust to 300 by 420, although the pictures are far
 * larger. The speech bubble is outside the masked node, so it is not cut and lies over the frame.
 */
export default (
  <node name="world_boss_reward_view" size="full">
    <WorldBossOfferRewardView _achievePrefab={achievement} _rankPrefab={rank} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[1110, 566]}
      y={-22}
      title="#world.boss.rewards#"
      onClose="disposeSelf"
    >
      <node name="portrait" size={[300, 420]} {...PORTRAIT}>
        <Mask />
        <Pic path="ui/scenes/boss/land" size={[1280, 720]} x={56} y={-78} />
        <node name="figure" scale={0.76} y={50}>
          <DemonFigure _isPortrait />
        </node>
        <Pic path="ui/scenes/boss/dust" size={[1280, 400]} x={80} y={-16} />
      </node>
      <Part part="ui/kit/pictureFrame" size={[316, 436]} {...PORTRAIT} />
      <SpeechBubble name="speech" size={[280, 84]} x={PORTRAIT.x} y={-142} />
      <Note text="#world.boss.hurt#" align="left" x={-522} y={-228} />
      <Value name="hurt" size={24} align="left" x={-436} y={-227} />
      <Text name="percent" size={24} color={INK.gain} align="right" x={-222} y={-227} />
      <TopTabs
        name="tabs"
        texts={['#world.boss.tab.hurt#', '#world.boss.tab.rank#']}
        check="onTab"
        x={-127}
        y={230}
      />
      <ScrollArea name="achievements" {...LIST} />
      <ScrollArea name="ranks" {...LIST} />
    </DialogFrame>
  </node>
);
