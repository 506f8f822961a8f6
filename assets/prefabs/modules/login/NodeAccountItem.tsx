/*
 * Builds one row of an account list, with a sign for the kind of account, its name and a delete
 * button.
 */
import { Button, Picture } from '@/engine';
import { NodeAccountItem } from '@/modules/login/NodeAccountItem';
import { CloseButton, ListRow, Part, Text } from '@/theme';

/**
 * Keys are node names and values are pictures under ui/sign, so spQQ shows ui/sign/friends.
 */
const KINDS = {
  spPhone: 'account',
  spQQ: 'friends',
  spWX: 'chat',
  spGuest: 'travel',
};

/**
 * The four signs share one place and start inactive, so only one should be active at a time.
 */
export default (
  <ListRow name="NodeAccountItem" size={[400, 60]}>
    <NodeAccountItem />
    <Button click="onChoose" pressScale={1} />
    <Part part="ui/kit/listRowSelected" name="spSelect" size="full" active={false} />
    {Object.entries(KINDS).map(([name, sign]) => (
      <node name={name} size={[36, 36]} x={-168} active={false}>
        <Picture sizing="custom" path={`ui/sign/${sign}`} />
      </node>
    ))}
    <Text name="lblAccount" size={22} align="left" x={-138} width={280} shrink />
    <CloseButton name="btnDel" scale={0.72} x={172} click="onDelete" />
  </ListRow>
);
