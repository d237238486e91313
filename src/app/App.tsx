import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { setLanguage, useText } from '#/i18n';
export function App() {
  const t = useText();
  useEffect(() => {
    void setLanguage('en');
  }, []);
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <Text>
        {t('poland')} {t('above')}
      </Text>
    </View>
  );
}
