export interface BarColours {
  isDark: boolean;
  background: string;
}
