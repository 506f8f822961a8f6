/**
 * Icons by words: "glyph material: words". The words are searched in the name of a thing and in the
 * picture's path. The last one in the text decides, as it says what a thing is, and those before it
 * only which one. Of words that end at the same place the longest wins.
 */
export const ICONS = `
broadsword steel: weapon sword jian blade 剑 武器 兵器 佩剑 承影 纯钧 湛卢
crossed-sabres steel: swords 双剑 双刀 征战 出征 双股剑 supremacy supremacy ground 校场
katana steel: sabre saber dao 刀 佩刀
sharp-halberd steel: halberd ji 戟
glaive steel: glaive yanyue 偃月刀 大刀 眉尖刀 偃月 青龙斩 青龙偃月
relic-blade steel: spear lance qiang 枪 矛 槊 长枪 突刺
spears steel: spears 枪兵 长枪兵 戟兵
war-axe steel: axe fu 斧 钺
flat-hammer steel: hammer chui 锤 锤子 build construct
trident steel: trident fork 叉
high-shot wood: bow gong 弓
archer wood: archer archers 弓兵 弓手 弓箭手 射手
crossbow wood: crossbow nu 弩 连弩 诸葛弩
quiver wood: quiver 箭 箭矢 箭壶
thrown-daggers steel: hidden dagger dart anqi 暗器 镖 飞刀 匕首
lamellar bronze: cuirass kaijia kai 铠 铠甲 甲 战甲 胸甲 装备
scale-mail steel: armor armour scale 锁甲 鳞甲 护甲 战铠 防具 软甲
leather-armor wood: 皮甲 粗皮甲
shoulder-armor bronze: 重铠 吞头铠 宝铠 光铠 明光铠 黑光铠
warlord-helmet bronze: helmet helm tou 盔 头盔 兜鍪 冠
boots wood: boots shoes 靴 鞋
horse-head wood: horse ma 马 战马 骏马 驹 骓 的卢 赤兔 绝影 爪黄飞电
mounted-knight bronze: rider cavalry general generals 武将 骑兵 骑 铁骑 虎豹骑 轻骑 七进七出 踏营 百骑劫营 威震逍遥津 白马义从 西凉铁骑 千里走单骑 千里单骑 神将 名将
horseshoe steel: stable horseshoe 马厩 马掌 马蹄铁
saddle wood: saddle 鞍 马鞍
secret-book blue: book shu 书 兵书 兵法 经 策 秘籍 要术 科技 六韬 三略 太平要术 天书 操典 二十四篇 篇 tech
open-book blue: cheats skillbook school learn teach 学习 培养 教 技能书 心得 经验 手札 图鉴
bookshelf wood: library 书院 学堂 藏书
tied-scroll paper: 战策 scroll drawing blueprint tuzhi 卷 图纸 卷轴 残卷 阵图 图 锦书
scroll-unfurled paper: notice edict deed voucher contract 契 丹书铁券 文书 诏 诏书 圣旨 公告 铁券
scroll-quill paper: task quest mission 任务 战报 记录 字画 书画 画 painting 图卷 画卷 patrol 活跃度
treasure-map paper: map world ditu 地图 藏宝图 舆图 世界 疆域 ancient channel elite 战役 副本 精英副本 古城
cape-armor red: cloak cape pifeng 披风 袍 斗篷 战袍 大氅
round-shield bronze: shield dun 盾 盾牌 圆盾
eye-shield bronze: 虎头盾 兽面盾 护心盾
checked-shield bronze: 八卦盾 塔盾 重盾
gem-pendant jade: jewelry jewel necklace pendant peidai 饰品 佩 链 璎珞 坠
drop-earrings gold: earring 耳环 钗 簪 步摇
diamond-ring gold: ring 戒 指环 扳指 婚 九连环
comb wood: comb 梳
yin-yang jade: artifact faqi formation 法器 神器 太极 八卦 阵法 布阵 阵 八阵图 太极令 太极图 战法 tactics bagua
flying-flag red: flag banner legion corps qi 旗 战旗 帅旗 军旗 军团 国家 九伐中原 义勇 nation crops 国战
chest wood: chest box case xiang 箱 宝箱 盒 匣 宝匣 石匣
open-treasure-chest gold: treasure baozang 宝藏 宝库 神箱 金箱 宝物 珍玩
present red: gift present welfare libao 礼包 礼盒 礼 福利 奖励 礼物
metal-bar steel: material iron metal steel bar 铁 精铁 玄铁 锭 材料 镔铁 钢
gold-bar gold: goldbar 金条 金砖
stone-pile bronze: ore copper kuang 矿 铜 矿石 铜矿 银矿 mine
wood-pile wood: wood mu lumber 木 木材 檀木 木料
rolled-cloth red: cloth silk bu 布 绸 锦 丝绸 布匹 锦缎 帛
animal-hide wood: hide leather pi 皮 兽皮 皮革 牛皮
wax-seal red: token order orders seal ling yin 令 军令 印 帅印 令牌 符令 玺 玉玺 任命 符 传承符 appoint 委任 stage
tiger-head gold: tiger hufu 虎 虎符 白虎 虎卫 小霸王 猛虎 白虎精
swap-bag wood: bag pack dai 袋 福袋 锦囊 囊 包裹 背包 仓库
skeleton-key gold: key yaoshi 钥匙 钥
gems gem: stone gem gems crystal jing 石 宝石 晶 晶石 精魄 强化石 精石 灵石
emerald jade: jade yu 玉 翡翠 碧玉 琅玕 玉石 琅琊玉
cut-diamond blue: sapphire diamond 蓝宝石 钻 金刚石
crystal-growth gem: purple 紫晶 水晶 紫玉
oyster-pearl paper: pearl zhenzhu 珍珠 明珠 珠 夜明珠
emerald gold: amber hupo 琥珀
incense bronze: censer incense xianglu 香炉 香 檀香 祭祀 祭
lotus paper: lotus lian 莲 雪莲
mushroom-gills wood: ganoderma lingzhi 灵芝
plant-roots wood: root polygonum 首乌 人参 何首乌
herbs-bundle jade: herb yao 药 草药 草 青囊
round-potion jade: potion 药水 灵液 甘露 露
pills gold: pill dan 丹 仙丹 丹药 丸
wheat gold: food grain wheat liang 粮 粮食 粮草 麦 稻 农田 收成 harvest feast
bowl-of-rice paper: rice 饭 米 军粮 宴 宴请
dumpling-bao paper: bun baozi 包子 馒头
steak red: meat rou 肉 烤肉 牛肉
jug wood: wine jiu jar jug tavern 酒 美酒 女儿红 杜康 坛 酒馆 酒杯 杯
teapot jade: tea cha 茶
double-fish blue: fish seafood 鱼 海产 虾 鲍 鳞 金鳞
laurels gold: prestige fame rank ranking 威望 声望 名望 排行 排行榜
medal gold: merit medal exploit junyin 战功 军功 勋章 功勋 军印 印章
spark-spirit blue: soul spirit hun 魂 将魂 兵魂 英魂 神魂 战魂 gather 聚气
ingot steel: silver 银 白银 银两 银币 银锭
ingot gold: gold 黄金 元宝 金子 金锭
coins gold: coin coins money qian 钱 铜钱 贯 铜币 income 收入 mint 铸币厂
cash paper: cash recharge pay 券 银票 礼券 充值
handheld-fan paper: fan shan 扇 羽扇 团扇
banjo wood: lute qin 琴 瑟 琵琶 古筝
flute jade: flute di 笛 箫
quill-ink paper: brush bi 笔 墨 砚
mirror-mirror bronze: mirror jingzi 镜 铜镜
porcelain-vase blue: vase porcelain ci 瓷 花瓶 瓷器 瓶 罐 罐子
rose red: flower hua 花 牡丹 桃花 红颜 胭脂 peach
drum red: drum gu train drill 鼓 战鼓 鼓舞 训练 操练
bugle-call bronze: horn hao 号 号角
asian-lantern red: lantern deng 灯 灯笼 元宵 festival
firework-rocket red: firework 烟花 爆竹 春节
broken-tablet paper: fragment piece frags suipian 碎片 残片 片
dragon-head jade: dragon long 龙 青龙 holy 圣战
eagle-emblem red: bird roc phoenix rosefinch 雀 朱雀 凤 鹏 大鹏 鸟 鹤 鹰视狼顾 鹰
turtle blue: turtle basalt xuanwu 龟 玄武
lion gold: lion 狮
elephant bronze: elephant 象 象兵 象兵践踏 践踏
wolf-howl steel: wolf 狼
snake jade: snake 蛇
deer wood: deer 鹿
rabbit paper: rabbit 兔
boar wood: boar 猪 野猪 pheasant 山鸡
bear-head wood: bear 熊
flame red: fire huo burn 火 火攻 焚 烈焰 炎 火计 火烧 火烧连营 strategy
lightning-trio blue: thunder lightning lei 雷 闪电 落雷 天雷 电
big-wave blue: water flood shui wave 水 水攻 水计 洪 水淹 海
tornado jade: wind feng storm 风 旋风 狂风 飓 东风 流离 whirl 混乱
snowflake-1 blue: ice snow 冰 雪 霜 寒
falling-rocks wood: boulder rock 落石 滚石 滚木 礌石 山
dust-cloud bronze: sand dust 沙 尘
lotus-flower jade: heal cure 疗 治疗 回春 医 救援 恢复 休整
mailed-fist red: force strength wuli power 武力 勇 神力 力 猛 战力 攻击力
enlightenment blue: mind mental intellect zhili 智力 智 谋 计 妙计 神算 顿悟 悟 plan 鬼谋
guards gold: leader troops soldier tongshuai army 统帅 统率 兵力 兵 全军 士兵 兵种 征兵 follower draft dispatch 招募武将
crossed-swords steel: attack gongji battle fight zhan pk 攻 攻击 战 物攻 斩 杀 破军 决斗 竞技 比武 乱武 天下无双 arena raid instance 竞技场
dragon-shield bronze: 麒麟盾 龙盾 defense defence fangyu guard 防 防御 守 护 义 坚守 固守 守护 不屈
wingfoot jade: speed march dodge 速 疾 行军 奔袭 闪避 遁 神行
chariot red: charge chariot 冲锋 突击 冲阵 突 战车
arrow-cluster steel: volley arrow arrows shot 齐射 箭雨 乱射 射 连射 万箭齐发
snake-bite jade: poison du 毒 中毒
crossed-chains steel: chain chains lock 连环 锁 困 缚 铁索 连环计 苦肉计
bullseye red: crit target baoji aim 暴击 会心 洞察 目标 百步穿杨 拔矢啖睛
sabers-choc steel: break impact 破甲 破 破阵
enrage red: morale rage shiqi shout taunt 士气 怒 吼 怒吼 咆哮 嘲讽 喝
hooded-assassin steel: 暗度陈仓 暗渡陈仓 counter ambush spy 反击 伏 伏兵 奇袭 偷袭 反间 间谍 刺客 暗渡阴平 离间
anvil-impact bronze: forge intensify strengthen cast smith 强化 锻造 铸造 精炼 熔炼 打造 工坊 refine rebuild etched work smelt 冶炼
gears bronze: workshop gear 机关 木牛流马
catapult wood: catapult siege 投石 投石车 攻城
siege-ram wood: ram 冲车 撞木
siege-tower wood: ladder 云梯 井阑
shooner-sailboat wood: ship boat navy sail 船 舰 水军 楼船 航海 海贸 白衣渡江
anchor steel: anchor port 港 码头
pagoda bronze: tower mansion house ta 塔 试炼塔 府 府邸 府城 爬塔
defensive-wall bronze: wall city cheng 城 城墙 城防 主城 关 坚壁 facade 城池图样 ducheng yiji erji wukui guan 城池
village wood: village town building 村 镇 建筑 建造
barracks-tent wood: camp barracks tent 营 军营 兵营 帐 扎营 shanyue
granary wood: barn granary 粮仓 仓
plow wood: farm field plow 田 屯田 耕 农业 lingtian
shop gold: shop store market mall 商店 商城 市 集市 店 商业 businessman 行商 商铺 铺
trade gold: trade exchange 贸易 兑换 交易
abacus wood: tax levy abacus 税 征收 征税 算盘 财政
laurel-crown gold: champion title crown 冠军 称号 霸主 争霸
trophy-cup gold: trophy prize cup 奖杯 大赛 锦标 achievement emblem
stone-throne gold: throne king emperor office official 官 官职 王座 帝 王 皇帝 爵位 奸雄 制衡
calendar gold: calendar sign day checkin 签到 日 每日 月卡
hourglass gold: time limit timed hourglass speedup 限时 时间 加速 沙漏 vitality
star-formation gold: star stars activity event xing 星 活动 七星 升星 突破
upgrade gold: raise up upgrade 提升 升级 高涨 士气高涨
team-downgrade steel: lower down 降低 颓丧 疲惫
round-star gold: favourite effect vip 特权 贵族 privilege 特权卡
conversation gold: chat talk conversation 聊天 交谈 对话
envelope paper: mail letter message 邮件 信 信件
character gold: account role player friend 账号 角色 好友 玩家 head 头像
three-friends gold: friends team swear party 结义 组队 队伍 同盟 盟
baby-face paper: child baby zi 子女 孩子 婴
lovers red: confidant wife marry beauty love 知己 情 姻缘 美人 佳人 hobby
hearts red: heart favour affection 好感 亲密 心 仁德 仁 倾国
magnifying-glass gold: search find look inspect 查看 搜索 寻访 探索 侦查
cog gold: setting settings config option 设置
help gold: help rule rules 帮助 规则 说明
info gold: info detail about 详情 信息
speaker gold: sound music audio 声音 音乐
exit-door gold: exit leave quit back 退出 离开 返回
cycle gold: refresh reset rotate 刷新 重置 轮换
fast-forward-button gold: skip forward fast 跳过 快进
card-draw gold: card cards draw recruit 卡 卡牌 抽卡 招募 将卡
rolling-dices paper: dice luck lucky random 骰 幸运 运气 博弈
chess-knight wood: chess 棋 对弈
compass bronze: compass adventure travel journey 历练 游历 探险 出游
hunting-horn wood: hunt hunting 狩猎 围猎 猎
sundial gold: sun morning noon 太阳 日晷 午
night-sky blue: moon night 月 夜 星空 观星 天象
`;

/** Materials by the first words of a name; they colour the glyph. */
export const TINTS = `
steel: 白 银 铁 钢 寒 霜 iron steel silver
gold: 金 黄 明光 gold
bronze: 铜 赤铜 青铜 copper bronze
jade: 青 苍 翠 玉 碧 竹 jade
red: 赤 红 朱 火 凤 炎 赤焰 血 red
wood: 木 藤 麻 粗 皮 wood
blue: 蓝 海 水 冰 玄武 乌 blue
gem: 紫 魂 凤凰 天玑 神 gem purple
paper: 素 羽 鹤 白玉 和田 paper
`;

/** The words for the kinds of goods, by their number in every cost and reward. */
export const GOODS: Readonly<Record<number, string>> = {
  1: 'silver',
  2: 'gold',
  3: 'merit',
  4: 'food',
  5: 'prestige',
  6: 'cuirass',
  7: 'general',
  8: 'weapon',
  9: 'purple soul',
  10: 'medal',
  11: 'rice',
  12: 'spirit',
  13: 'cash',
  14: 'orders',
  15: 'purple',
  16: 'amber',
  17: 'wheat',
  18: 'coins',
  19: 'leader',
  20: 'strength',
  21: 'intellect',
  22: 'soldier',
  23: 'trophy',
  24: 'material',
  25: 'drawing',
  26: 'bun',
  27: 'meat',
  28: 'wine',
  29: 'attack',
  30: 'defense',
  31: 'troops',
  32: 'treasure',
  33: 'red exploit',
  34: 'scale',
  35: 'seafood',
  36: 'jug',
  37: 'jade soul',
  38: 'cloth',
  39: 'pearl',
  40: 'jade',
  41: 'censer',
  42: 'token',
  43: 'dragon',
  44: 'tiger',
  45: 'rosefinch',
  46: 'basalt',
  47: 'roc',
  48: 'cape',
  49: 'cuirass',
  50: 'gem',
  51: 'role',
  52: 'city',
  53: 'card',
  55: 'amber',
  56: 'sapphire',
  57: 'jade',
  59: 'stone',
  61: 'drawing',
  64: 'general',
  67: 'lotus',
  68: 'ganoderma',
  69: 'polygonum',
  70: 'rider',
  71: 'spears',
  72: 'archer',
  73: 'fragment',
  74: 'skillbook',
  75: 'card',
  76: 'halberd',
  77: 'crystal',
  78: 'deed',
  79: 'tiger',
  80: 'star',
  81: 'throne',
};
