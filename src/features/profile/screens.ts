export const screens = {
  MemberProfileScreen: () => import('./menu/MemberProfileScreen'),
};
