/**
 * Enemies of the first chapters: the officers of every army, the yellow scarves, and 董卓's men at
 * the pass.
 */
export const FOES = `
突骑校尉 officer_1: tan black coat over:fur fur slim moustache spear eager
中军都尉 officer_2: light red lamellar cap broad lacquer:black face:round walrus dao akimbo
谋曹从事 officer_3: fair teal robe cap lean thin wisp eyes:narrow smirk fan
弓骑司马 officer_4: tan brown jerkin feather bronze braids bow back:quiver right
先登军侯 officer_5: light brown rags kerchief scarf:yellow giant fierce stubble nose:broad grin mace
监军从事 officer_6: fair purple robe guan face:long goatee thin askance frown scroll
弩骑校尉 officer_7: light green jerkin straw young scarf:red shout bow back:quiver eager
枪阵都伯 officer_8: ruddy blue lamellar crest iron lacquer:blue short face:square spear shield
参军祭酒 officer_9: light white robe scholar hair:white bent three scroll
水军校尉 officer_10: weathered teal rags topknot scarf:red lean fork stubble left
程远志 chengyuanzhi: ruddy yellow scale turban scarf:yellow lacquer:brown stout full nose:broad bushy glaive
邓茂 dengmao: tan black jerkin topknot scarf:yellow lean fierce moustache shout spear eager
裴元绍 peiyuanshao: tan teal jerkin pelt fur:grey scarf:yellow short smirk dao planted right
管亥 guanhai: ruddy brown bare over:pelt turban scarf:yellow giant bushy tiger halberd
张曼成 zhangmancheng: sallow white frock over:jade guan scarf:yellow hair:grey three bamboo proud
波才 bocai: tan red lamellar turban scarf:yellow lacquer:red fierce burnt sword akimbo
张宝 zhangbao2: fair black frock over:jade loose scarf:yellow fierce wisp charm sword right
张梁 zhangliang: tan black lamellar band scarf:yellow cape:yellow lacquer:black scar short halberd akimbo
张燕 zhangyan: light black jerkin feather cape:black scarf:red lean eyes:narrow thin moustache twin askance
何仪 heyi: weathered teal rags straw scarf:yellow stubble smirk fork left
黄邵 huangshao: ruddy green jerkin kerchief scarf:yellow stout walrus back:pot dao
刘辟 liupi: sallow purple scale cap scarf:yellow slim soft wisp eyes:narrow spear shield askance
龚都 gongdou: tan red rags bald scarf:yellow giant fierce full back:flags axe
何曼 heman: ruddy black bare over:pelt wild hair:red fur:grey giant bushy scar short staff akimbo
孙仲 sunzhong: light green lamellar band lacquer:green lean goatee patch bow back:quiver
韩忠 hanzhong: fair white scale helm steel stout soft face:round moustache frown hammer sullen
赵弘 zhaohong: tan purple bright crest cape:purple lacquer:purple fierce forked halberd proud
卜己 buji: tan brown rags over:reeds straw hair:grey bent goatee staff
胡轸 huzhen: ruddy red coat over:fur fur fur:grey broad fierce stubble scar glaive
赵岑 zhaocen: tan black scale crest iron lacquer:black broad face:square full glaive folded
李肃 lisu: fair purple frock over:jade cap cape:red slim thin moustache eyes:narrow smirk sword askance
徐荣 xurong: light blue lamellar helm steel lacquer:black hair:grey short over:fur fur:grey spear proud
樊稠 fanchou: ruddy brown coat over:fur bald fur:white stout bushy curly axe
牛辅 niufu: sallow green bright horned bronze cape:green charm stout soft eyes:round moustache frown sword sullen
李蒙 limeng: light purple jerkin band scarf:purple broad stubble smirk mace slung
李大目 lidamu: tan green bare over:pelt kerchief scarf:black eyes:round stubble broad hammer
杨凤 yangfeng: light red scale feather lacquer:red cape:white hair:red goatee axe proud
白绕 bairao: tan white jerkin turban scarf:white hair:grey forked bow back:quiver
`;
