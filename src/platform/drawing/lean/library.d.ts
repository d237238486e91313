// React Native Web has no types for its inner parts.
declare module 'react-native-web/dist/*';
