import * as Device from 'expo-device';

export const modelId = () => (Device.modelId as string | null) ?? '';
