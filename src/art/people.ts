/**
 * Faces that everyone knows: "name name-in-letters: words", each word a trait of `Look`.
 */
export const PEOPLE = `
刘备 liubei: light green robe crown soft three sword
关羽 guanyu: ruddy green mail scholar fierce long glaive
张飞 zhangfei: tan black mail band broad cape:red fierce full snake
诸葛亮 zhugeliang: fair white robe scholar soft three fan
赵云 zhaoyun: light white mail helm steel cape:blue spear
马超 machao: light white mail lion steel cape:green fierce spear
黄忠 huangzhong: tan ochre mail helm hair:white long bow
庞统 pangtong: tan purple robe bun broad goatee fan
姜维 jiangwei: light teal plate guan cape:green spear
魏延 weiyan: ruddy black plate helm fierce goatee scar glaive
徐庶 xushu: light green robe guan moustache sword
法正 fazheng: fair teal robe guan slim goatee scroll
关平 guanping: light green mirror bun cape:green glaive
周仓 zhoucang: tan ochre mail band broad fierce full axe
刘禅 liushan: fair ochre robe crown broad soft
黄月英 huangyueying: woman light teal robe flower hair:brown scroll
马岱 madai: light green mirror helm cape:white glaive
廖化 liaohua: tan teal mail band hair:grey goatee spear
糜竺 mizhu: fair ochre robe scholar soft three scroll
张苞 zhangbao: tan black mirror guan cape:green fierce snake
陈到 chendao: light white plate helm steel cape:white moustache spear
严颜 yanyan: ruddy ochre mirror helm hair:white fierce full bow
曹操 caocao: light blue plate crown cape:red three sword
曹丕 caopi: fair purple robe crown moustache sword
曹仁 caoren: tan blue plate helm broad full halberd
司马懿 simayi: fair purple robe guan hair:grey fierce three fan
夏侯惇 xiahoudun: tan blue plate bun cape:purple fierce moustache patch glaive
夏侯渊 xiahouyuan: tan blue mirror band goatee bow
典韦 dianwei: ruddy black mail bun broad fierce stubble scar halberd
许褚 xuchu: tan ochre mail band broad fierce stubble axe
张辽 zhangliao: light blue plate helm steel cape:purple moustache glaive
张郃 zhanghe: fair purple mirror helm steel moustache spear
徐晃 xuhuang: light white mail helm steel goatee axe
郭嘉 guojia: fair blue robe bun slim soft fan
荀彧 xunyu: fair white robe guan three scroll
贾诩 jiaxu: light black robe scholar hair:grey goatee scroll
邓艾 dengai: tan blue mirror helm three spear
甄姬 zhenji: woman fair blue robe lady slim moon
蔡文姬 caiwenji: woman fair purple robe flower scroll
于禁 yujin: light black mail helm steel cape:blue three spear
乐进 yuejin: tan blue mirror band slim fierce stubble sword
李典 lidian: fair teal mail guan cape:blue moustache scroll
庞德 pangde: tan white plate band cape:blue fierce goatee glaive
文聘 wenpin: light purple mirror helm goatee halberd
孙坚 sunjian: tan red plate band cape:red goatee sword
孙策 sunce: light red plate guan cape:ochre spear
孙权 sunquan: light red robe crown hair:brown goatee sword
周瑜 zhouyu: fair red mirror guan slim cape:white sword
鲁肃 lusu: light ochre robe scholar broad soft three
陆逊 luxun: fair white robe guan slim cape:red soft scroll
吕蒙 lvmeng: tan white mirror helm cape:red moustache scroll
甘宁 ganning: tan red mirror plumes fierce stubble sword
太史慈 taishici: light ochre mirror bun goatee bow
黄盖 huanggai: tan red plate band hair:white full axe
周泰 zhoutai: tan red mirror bun fierce stubble scar sword
孙尚香 sunshangxiang: woman fair red mail phoenix cape:pink bow
大乔 daqiao: woman fair red robe lady moon
小乔 xiaoqiao: woman fair pink robe flower slim moon
程普 chengpu: tan red mail helm hair:grey three snake
韩当 handang: tan ochre mirror helm steel goatee bow
凌统 lingtong: light red mirror bun cape:white fierce sword
丁奉 dingfeng: tan white mail band cape:red stubble sword
朱然 zhuran: light red plate helm moustache spear
吕布 lvbu: fair red plate plumes cape:purple fierce halberd
貂蝉 diaochan: woman fair pink robe lady slim cape:purple moon
董卓 dongzhuo: tan black plate guan broad cape:purple fierce full
袁绍 yuanshao: light ochre plate helm cape:ochre goatee sword
袁术 yuanshu: light ochre robe crown moustache
张角 zhangjiao: tan ochre robe band hair:grey fierce long scroll
华佗 huatuo: light white robe bun hair:white soft long
公孙瓒 gongsunzan: light white plate helm steel cape:white moustache spear
颜良 yanliang: tan purple mirror helm fierce full glaive
华雄 huaxiong: ruddy black plate helm broad fierce stubble glaive
文丑 wenchou: tan black mail lion broad fierce stubble spear
高顺 gaoshun: light black plate helm steel cape:red halberd
左慈 zuoci: light teal robe bun slim hair:white soft long fan
于吉 yuji: tan white robe scholar hair:white soft three scroll
文凤卿 wenfengqing: woman fair ochre robe phoenix moon
孟获 menghuo: ruddy ochre mail plumes broad fierce full axe
祝融 zhurong: woman tan red mail phoenix hair:brown spear
世子 shizi sj004: fair teal robe tufts child broad
千金 qianjin sj003: woman fair pink robe tufts child broad
义子 yizi: light red robe tufts child broad sword
`;

/** What people of a calling look like; of words joined by "|" chance takes one, "-" is none. */
export const CALLINGS = {
  lord: 'fair|light|tan robe|plate crown|guan strong moustache|goatee|three sword hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown',
  strategist:
    'fair|fair|light robe scholar|scholar|guan|bun soft|strong -|moustache|goatee|three|long fan|fan|scroll hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown',
  warrior:
    'light|tan|tan|ruddy mail|mirror|plate helm|helm|band|bun -|steel strong|fierce -|moustache|goatee|full|stubble|three -|-|-|-|scar spear|glaive|halberd|axe|snake hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown',
  archer:
    'light|tan mail|mirror|robe bun|bun|band strong -|moustache|goatee|stubble bow hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown',
  official:
    'fair|light robe guan soft|strong moustache|goatee|three sword|scroll hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown',
  commoner:
    'light|tan robe bun|bun|band soft -|-|moustache|goatee|long hair:black|hair:black|hair:black|hair:grey|hair:white|hair:brown',
  lady: 'woman fair pink|purple|teal|red|blue robe lady|flower -|moon|moon|scroll hair:black|hair:black|hair:brown',
  heroine: 'woman fair mail|mirror phoenix -|steel bow|spear hair:black|hair:black|hair:brown',
  boy: 'child broad fair teal|blue|green robe tufts',
  girl: 'woman child broad fair pink|red|purple robe tufts',
} as const;
