/*
 * Lays out the frame that achievement tabs share: land, chapter list, the tab's own children,
 * rewards and progress. `AchievementPage` finds the nodes by name and path, so renaming one here
 * breaks its lookup. Positions count from the middle: the left panel, 258 wide at x -483, begins
 * at -612, the left edge of the 1224 wide root. The claim button stays disabled until a record
 * allows a claim.
 */
import { List } from '@/core/common/List';
import { type PrefabContent, type PrefabElement, RichText, Sprite } from '@/engine';
import { GoldButton, Heading, Note, Part, ScrollArea, Text, Title } from '@/theme';

interface AchievementGroundProps {
  name: string;
  /** Template for the list of chapters. */
  chapter: PrefabElement;
  /**
   * Has to bring `challenge_count_ui`, which `AchievementPage` looks up and which is not among the
   * nodes below.
   */
  children?: PrefabContent;
}

/** A tab on the land of the chapter, whose gate lies at its right end: chapters at the left, rewards at the right. */
export const AchievementGround = ({ name, chapter, children }: AchievementGroundProps) => (
  <node name={name} size={[1224, 568]}>
    <node name="land" size={[3200, 900]} x={-800} y={50}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/panelPlain" name="copy_list_ui" size={[258, 588]} x={-483} y={-6}>
      <Heading text="战役" width={230} y={264} />
      <List itemRender={chapter} itemWidth={222} itemHeight={56} spaceY={4} />
      <ScrollArea name="ScrollView" size={[226, 520]} layout={null} y={-20} />
    </Part>
    {children}
    <Part part="ui/kit/panelPlain" name="integral_info_ui" size={[322, 504]} x={451} y={-48}>
      <Heading text="积分奖励" width={294} y={222} />
      <node name="cur_count_txt" anchor={[1, 0.5]} x={144} y={222}>
        <RichText fontSize={20} />
      </node>
      <ScrollArea name="list" size={[296, 350]} y={22} />
      <GoldButton name="get_btn" text="领取" size={[200, 58]} y={-202} interactable={false} />
    </Part>
    <Part part="ui/kit/titlePlaque" name="copy_progress_ui" size={[322, 62]} x={451} y={248}>
      <Title name="place_txt" size={34} width={170} x={-42} y={1} />
      <Text name="progress_txt" size={24} color={0xffe9a8} outline={4} x={92} />
    </Part>
    <Note name="hint" text="还没有可以查看的战役" size={22} active={false} x={-20} />
  </node>
);
