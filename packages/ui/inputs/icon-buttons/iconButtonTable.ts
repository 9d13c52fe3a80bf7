type Row = {
  /**
   * What the caller's `color` reaches:
   * - `icon`: the icon, which otherwise has the theme's icon colour
   * - `iconElseText`: the icon, which otherwise has the colour of the text around the button
   * - `button`: the button alone, as a colour name of the theme
   * - `buttonAndIcon`: both, as a colour name of the theme
   * - `mark`: the icon, as its own `color` prop
   * - `like`: nothing; being liked decides
   */
  color: 'icon' | 'iconElseText' | 'button' | 'buttonAndIcon' | 'mark' | 'like';
  /** The icon's colour if the caller passes none. */
  fallback?: string;
  /** The icon stays in `color` even where the caller's `sx` replaces the button's colour rule. */
  keepsColor?: boolean;
  /** A prop of the button that is passed on to its icon. */
  own?: 'liked' | 'unique' | 'isDark';
  size?: 'small' | 'medium' | 'large';
  /** Media controls have no padding: in the audio player the icon fills them, in the video's bar they are 24 px. */
  box?: 'filled' | 'bar';
};

const iconButtonTable = {
  AudioForward: { color: 'button', size: 'medium', box: 'filled' },
  AudioOff: { color: 'iconElseText' },
  AudioOn: { color: 'iconElseText' },
  AudioPause: { color: 'button', size: 'medium', box: 'filled' },
  AudioPlay: { color: 'button', size: 'medium', box: 'filled' },
  AudioRewind: { color: 'button', size: 'medium', box: 'filled' },
  Avatar: { color: 'icon', size: 'small' },
  AvatarNoImage: { color: 'button' },
  Back: { color: 'icon', size: 'small' },
  Background: { color: 'icon', size: 'small' },
  CameraOff: { color: 'icon' },
  CameraOn: { color: 'icon' },
  CameraRotate: { color: 'icon' },
  ChevronLeft: { color: 'icon' },
  ChevronRight: { color: 'icon' },
  Close: { color: 'icon' },
  Copy: { color: 'button' },
  Direction: { color: 'iconElseText' },
  DownArrow: { color: 'icon' },
  Error: { color: 'button', size: 'small' },
  Event: { color: 'button' },
  Group: { color: 'button' },
  Help: { color: 'buttonAndIcon', size: 'small' },
  Home: { color: 'button' },
  Image: { color: 'buttonAndIcon', size: 'small' },
  Info: { color: 'buttonAndIcon', size: 'small' },
  Like: { color: 'like', own: 'liked' },
  Location: { color: 'button' },
  MagazineOn: { color: 'iconElseText' },
  Management: { color: 'button' },
  Market: { color: 'button' },
  Menu: { color: 'iconElseText', keepsColor: true },
  Mission: { color: 'button' },
  More: { color: 'iconElseText', size: 'small', keepsColor: true },
  Next: { color: 'icon', size: 'small' },
  Notice: { color: 'iconElseText' },
  Open: { color: 'button', size: 'small' },
  OwnedItems: { color: 'button' },
  Plus: { color: 'button' },
  Point: { color: 'iconElseText', own: 'unique' },
  Prev: { color: 'icon', size: 'small' },
  Reply: { color: 'icon' },
  ReplyOff: { color: 'icon' },
  Rotate: { color: 'iconElseText' },
  Search: { color: 'iconElseText' },
  Select: { color: 'button' },
  Send: { color: 'buttonAndIcon', size: 'small' },
  Setting: { color: 'iconElseText' },
  Share: { color: 'iconElseText' },
  Slider: { color: 'icon', size: 'small' },
  Spot: { color: 'iconElseText' },
  ThinPlus: { color: 'button' },
  Thread: { color: 'icon' },
  Ticket: { color: 'icon', size: 'small' },
  Transition: { color: 'button', size: 'small' },
  Trash: { color: 'iconElseText', size: 'small' },
  UpArrow: { color: 'icon' },
  Video: { color: 'iconElseText' },
  VideoForward: { color: 'button', size: 'medium', box: 'bar' },
  VideoPause: { color: 'button', size: 'medium', box: 'bar' },
  VideoPlay: { color: 'button', size: 'medium', box: 'bar' },
  VideoRewind: { color: 'button', size: 'medium', box: 'bar' },
  Wallet: { color: 'button' },
  Zoom: { color: 'iconElseText' },
  Apple: { color: 'mark', own: 'isDark', size: 'large' },
  Google: { color: 'button', size: 'large' },
  Pencil: { color: 'icon', size: 'large', fallback: 'white' },
  Twitter: { color: 'mark', size: 'large', fallback: '#00acee' },
} satisfies Record<string, Row>;

export type IconButtonMember = keyof typeof iconButtonTable;

export const rowOf = (member: IconButtonMember): Row => iconButtonTable[member];
