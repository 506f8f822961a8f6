const FAMILIES =
  '赵钱孙李周吴郑王冯陈卫蒋沈韩杨朱秦许何吕张孔曹严华金魏陶姜谢邹喻柏苏潘葛范彭鲁韦马';
const GIVEN = '子龙伯言文远公瑾孟德玄德云长翼德奉先仲谋孔明士元元直伯符兴霸子敬妙才令明汉升孟起';

/** A role name; the same number between 0 and 1 always gives the same one. */
export function makeName(dice = Math.random()): string {
  const family = Math.floor(dice * FAMILIES.length);
  const given = Math.floor((dice * 997) % (GIVEN.length / 2)) * 2;
  return FAMILIES[family] + GIVEN.slice(given, given + 2);
}
