interface ConsentStatements {
  /** The part of the text that says when the ad service starts to read the id of the device. */
  readonly adStart: string;
  readonly withdrawal: string;
}

/** Returns a text about what happens to the player's data. "XXX" is replaced by the publisher's name. */
const createPrivacyText = ({
  adStart,
  withdrawal,
}: ConsentStatements): string => `欢迎来到游戏乐园！本游戏由XXX提供。开始之前，请您了解我们怎样保护您的信息：
一、存档只留在您的设备上。游戏进度和设置保存在本机，不会上传；删除游戏或清除其数据后不复存在，也无法恢复。
二、广告与归因。${adStart}读取设备标识，用来展示广告、统计效果、防止作弊。看不看激励视频由您决定，不看也能玩。
三、网络。我们会查询所在地区和广告参数，以决定展示哪些内容，不会因此记录您的身份。
四、我们不读取通讯录、短信、相册、麦克风和精确位置。
五、未成年人。未满14周岁的小朋友，请由监护人陪同阅读并同意，并合理安排游戏时间。
六、您随时可以在首页重读本提示${withdrawal}。有疑问时，请用应用商店中本游戏页面所列的方式联系我们，我们会在15个工作日内答复。`;

export const privacyText = createPrivacyText({
  adStart: '只有在您同意之后，广告平台才会',
  withdrawal: '；停止使用并清除数据，即撤回同意',
});

/** For platforms on which the game starts without asking for consent. */
export const privacyTextWithoutConsent = createPrivacyText({
  adStart: '游戏启动后，广告平台会',
  withdrawal: '',
});
