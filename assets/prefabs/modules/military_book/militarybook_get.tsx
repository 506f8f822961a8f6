import { Button, Picture } from '@/engine';
import { MilitaryBook_Get } from '@/modules/military_book/MilitaryBook_Get';
import { Dim, INK, Note, Plate, Rich, Stars, Text, Title } from '@/theme';

export default (
  <node name="militarybook_get" size="full">
    <MilitaryBook_Get />
    <Dim name="mainBg">
      <Button pressScale={1} />
    </Dim>
    <Title text="#military.got#" size={56} y={230} />
    <node name="book" size={[250, 250]} y={66}>
      <Picture sizing="custom" />
    </node>
    <Stars size={32} value={1} y={-84} />
    <Title name="name" size={40} x={-20} y={-130} />
    <Text name="level" size={26} color={INK.gold} align="left" x={130} y={-130} />
    <Plate size={[640, 56]} y={-190} />
    <Rich name="desv" width={620} y={-190} />
    <Note text="#military.tap#" y={-250} />
  </node>
);
