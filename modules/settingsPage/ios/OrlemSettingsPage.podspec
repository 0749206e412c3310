Pod::Spec.new do |s|
  s.name = 'OrlemSettingsPage'
  s.version = '1.0.0'
  s.summary = "Orlem's page among the system's settings"
  s.homepage = 'https://orlem.example'
  s.license = 'Proprietary'
  s.author = 'Orlem'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.resources = 'Settings.bundle'
end
