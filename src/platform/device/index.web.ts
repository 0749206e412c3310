export const modelId = () => '';
