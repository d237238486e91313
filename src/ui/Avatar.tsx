import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { colors } from './theme';

/** The round picture of a person or a shop, else what stands for it on a colour. */
export const Avatar = ({
  picture,
  color,
  children,
}: {
  picture?: string | null;
  color: string;
  children: ReactNode;
}) =>
  picture ? (
    <Image source={{ uri: picture }} style={styles.avatar} aria-hidden />
  ) : (
    <View aria-hidden style={[styles.avatar, colors({ backgroundColor: color })]}>
      {children}
    </View>
  );

const styles = StyleSheet.create({
  avatar: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
