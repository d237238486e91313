/*
 * Shows pictures as small tiles that wrap; the URL is also the React key, so it must not repeat
 * within a list.
 */
import { Image, StyleSheet, View } from 'react-native';

export const PictureStrip = ({ pictures }: { pictures: { url: string }[] }) => (
  <View style={styles.strip}>
    {pictures.map(({ url }) => (
      <Image key={url} source={{ uri: url }} style={styles.picture} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: { width: 50, height: 50, borderRadius: 6 },
});
