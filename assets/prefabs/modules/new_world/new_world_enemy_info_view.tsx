import { TableView } from '@/core/common/TableView';
import { BlockInput } from '@/engine';
import { EnemyInfoView } from '@/modules/new_world/war/EnemyInfoView';
import { Bar, DialogFrame, Dim, ListArea, Note } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './war/enemy_info_item';

/** List of the enemies in the city, with the remaining lives of the player's troop. */
export default (
  <node name="new_world_enemy_info_view" size="full">
    <EnemyInfoView />
    <Dim name="bg" />
    <DialogFrame
      name="board"
      size={[1020, 640]}
      title="点将迎敌"
      fits="scroll_view"
      onClose="disposeSelf"
      y={-12}
    >
      <BlockInput />
      <Note text="我军生命" x={-420} y={258} />
      <Pic path="ui/scenes/country_war/sign/life" size={[32, 32]} x={-350} y={258} />
      <Bar name="life" colour="green" width={240} height={22} text=" " x={-206} y={258} />
      <Note text="每败一阵，折损一条性命" align="right" x={470} y={258} />
      <ListArea name="scroll_view" size={[960, 506]} y={-30}>
        <TableView cell={item} spacing={8} />
      </ListArea>
    </DialogFrame>
  </node>
);
