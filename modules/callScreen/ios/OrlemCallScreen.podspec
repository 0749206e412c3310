Pod::Spec.new do |s|
  s.name = 'OrlemCallScreen'
  s.version = '1.0.0'
  s.summary = "Orlem's calls on the system's own call screen"
  s.homepage = 'https://orlem.example'
  s.license = 'Proprietary'
  s.author = 'Orlem'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'
  s.dependency 'ExpoModulesCore'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
